using System.Reflection;

namespace Soak.Watching;

/// <summary>What one field holds, in all objects that have it.</summary>
/// <param name="place">Of a class of the game or its engine.</param>
internal sealed class Holding(FieldInfo place)
{
    private MemberInfo? _last;

    public string Name => NameOf(place);

    /// <summary>How many objects have the field.</summary>
    public int Holders { get; set; }

    /// <summary>How many things they hold by it, each listener and each entry of a list for itself.</summary>
    public int Count { get; private set; }

    /// <summary>Roughly what those take that aren't reached by a shorter way.</summary>
    public long Bytes { get; set; }

    /// <summary>How many things that were removed from the scene are still there only because of it.</summary>
    public int Kept { get; set; }

    /// <param name="kind">Its type, or the method that a listener calls.</param>
    public void Add(MemberInfo kind)
    {
        Count++;
        _last = kind;
    }

    public override string ToString() => _last is null ? Name : $"{Name} (the last is {NameOf(_last)})";

    // "<Name>k__BackingField" is a property, "<Open>b__3" a function inside Open, and "Lobby+<Co_Open>d__7" a routine of Lobby.
    private static string NameOf(MemberInfo member)
    {
        string name = member.Name.StartsWith('<') ? member.Name[1..member.Name.IndexOf('>')] : member.Name;
        return member.DeclaringType is { } type ? $"{NameOf(type)}.{name}".TrimEnd('.') : name;
    }
}
