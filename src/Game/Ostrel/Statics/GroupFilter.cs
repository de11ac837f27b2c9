using Engine;

namespace Ostrel.Statics;

/// <summary>Picks the rows of one data group, for tables that hold several versions of the same content.</summary>
internal static class GroupFilter
{
    /// <summary>The rows of a group, or those of the first row's group after an error line that names the table.</summary>
    public static List<T> RowsOf<T>(int group, Func<T, int> groupOf, string? who = null)
        where T : Data
    {
        var rows = DataBase.GetValuesToList<T>(DataBase.TYPE_BY.ID);
        var chosen = rows.FindAll(row => groupOf(row) == group);
        if (chosen.Count > 0) return chosen;
        Host.Current.Log.Error($"[{who ?? typeof(T).Name}] group({group})값에 대응되는 데이터가 존재하지 않습니다.");
        return rows.FindAll(row => groupOf(row) == groupOf(rows[0]));
    }
}
