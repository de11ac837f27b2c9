using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>What rivals are called. Nobody has the name of one who is alive.</summary>
public sealed class EnemyNames
{
    private readonly Queue<string> _namePool;

    public EnemyNames()
    {
        var names = NameData.GetNames();
        names.FisherYatesShuffle();
        _namePool = new Queue<string>(names);
    }

    /// <summary>With fewer names than rivals some have none.</summary>
    public string Take() => _namePool.TryDequeue(out string? name) ? name : "";

    public void GiveBack(string name) => _namePool.Enqueue(name);
}
