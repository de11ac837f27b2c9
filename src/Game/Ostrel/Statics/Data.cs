namespace Ostrel.Statics;

/// <summary>
/// A row of a static table. A row class declares each column as a public field, spelled as in the table;
/// what it derives from them is a property or private. Readers treat rows as read-only.
/// </summary>
public abstract class Data
{
    public int id;
    public string key = "";

    /// <summary>Runs once after the row was filled: the place to enter it into indexes of the row class.</summary>
    public virtual void ParseJson()
    {
    }
}
