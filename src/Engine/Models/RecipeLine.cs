using System.Numerics;

namespace Engine.Models;

/// <summary>One line of a recipe: what to add, in which colour, and the settings that differ from the usual ones.</summary>
/// <param name="Word">A shape, or "use", "mark" or "colours".</param>
/// <param name="Subject">The colour, for "use" the other recipe, for "mark" its name, for "colours" all that follows.</param>
internal sealed record RecipeLine(
    int Number, string Word, string Subject, string? Edge, IReadOnlyDictionary<string, float[]> Settings)
{
    /// <summary>A whole recipe as it is.</summary>
    public static RecipeLine Use(string path) => new(1, "use", path, null, new Dictionary<string, float[]>());

    public bool Has(string setting) => Settings.ContainsKey(setting);

    public float Value(string setting, float usual) => Settings.TryGetValue(setting, out var numbers) ? numbers[0] : usual;

    public int Count(string setting, int usual) => (int)Value(setting, usual);

    /// <summary>The second number of a setting; the first one serves for both when <paramref name="usual"/> is none.</summary>
    public float Second(string setting, float? usual = null) =>
        Settings.TryGetValue(setting, out var numbers) && (numbers.Length > 1 || usual is null) ? numbers[^1] : usual ?? 0;

    public float[] Numbers(string setting) => Settings.TryGetValue(setting, out var numbers) ? numbers : [];

    public Vector3 Vector(string setting, Vector3 usual)
    {
        if (!Settings.TryGetValue(setting, out var n)) return usual;
        return n.Length == 1 ? new Vector3(n[0]) : new Vector3(n[0], n[1], n[2]);
    }

    public Quaternion Rotation => Space.FromEuler(Vector("rot", Vector3.Zero));

    public Matrix4x4 Place => Space.Place(Vector("at", Vector3.Zero), Rotation, Vector("size", Vector3.One));
}
