using System.Text.Json;

namespace Ostrel.Core;

/// <summary>
/// A file in which a feature keeps a list or a record from one start to the next. The manager that owns it names it once:
/// <code>
/// private static readonly SaveFile&lt;List&lt;int&gt;&gt; Saved = new("owned_skins");
///
/// _owned = Saved.Load(); // an empty list at the first start
/// _owned.Add(108);
/// Saved.Save(_owned);
/// </code>
/// A record is a small class whose properties begin with the values of a new player, and <c>[JsonPropertyName]</c> says what one
/// is called in the file. Files are older or stranger than one thinks: a property that can't do with every number limits it in
/// its setter. What other features read too belongs into a model of <c>UserDataManager</c> instead.
/// </summary>
/// <param name="name">Under which it is kept. A name that players have files of never changes.</param>
/// <param name="style">How numbers and switches are written; both ways are read.</param>
public sealed class SaveFile<T>(string name, ESaveStyle style = ESaveStyle.Quoted)
    where T : class, new()
{
    public string Name => name;

    public bool Exists => FileSaveUtil.Exists(name, true);

    /// <summary>
    /// What was saved last. A damaged file is moved aside and the version before it counts; without any it is a new, empty one.
    /// </summary>
    /// <param name="isUsable">For what the file alone can't tell. What can't be used is damaged too.</param>
    public T Load(Func<T, bool>? isUsable = null)
    {
        T? loaded = null;
        FileSaveUtil.Load(name, true, true, text =>
        {
            using var json = JsonDocument.Parse(text);
            var saved = SaveFormat.Read<T>(json.RootElement);
            if (isUsable?.Invoke(saved) == false) return false;
            loaded = saved;
            return true;
        });
        return loaded ?? new T();
    }

    /// <summary>True when it stands on the disk. Otherwise the old file is as it was, and the next change tries again.</summary>
    public bool Save(T value) => FileSaveUtil.Save(name, SaveFormat.Write(value, style), true, true);

    public void Delete() => FileSaveUtil.Delete(name, true);
}
