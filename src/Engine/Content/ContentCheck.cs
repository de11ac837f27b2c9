using System.Collections;
using System.Reflection;

namespace Engine.Content;

/// <summary>
/// Opens everything in the content folder and lists what is wrong, each fault by file and line. Whoever adds a kind of
/// thing that settings can name tells <see cref="Know"/> how to find it.
/// </summary>
public sealed class ContentCheck(Host host)
{
    private readonly Dictionary<string, Func<string, bool>> _known = [];
    private readonly NullabilityInfoContext _nullability = new();
    private readonly List<string> _faults = [];

    /// <param name="kind">What <see cref="NamesAttribute"/> says.</param>
    /// <param name="exists">Whether there is one of that name.</param>
    public void Know(string kind, Func<string, bool> exists) => _known.Add(kind, exists);

    public IReadOnlyList<string> Run()
    {
        host.Log.Written += Listen;
        _ = host.Content.Theme;
        foreach (string file in host.Content.StrayFiles()) _faults.Add($"{file}: nothing reads files with this ending");
        foreach (var (type, path) in host.Content.Everything())
            if (host.Content.Get(type, path) is Template template) CheckObject(template.Pattern, path);
        host.Log.Written -= Listen;
        return _faults;
    }

    private void Listen(ELogKind kind, string text)
    {
        if (kind == ELogKind.Error) _faults.Add(text);
    }

    /// <param name="made">The template's object, or one below it.</param>
    /// <param name="path">The path of the template.</param>
    private void CheckObject(SceneObject made, string path)
    {
        var parts = made.Plan!.Parts;
        for (int i = 0; i < parts.Count; i++)
            foreach (var slot in SettingSlot.Of(parts[i].Type).Values) CheckSetting(parts[i], made.Components[i + 1], slot, path);
        foreach (var child in made.Transform.Children) CheckObject(child.SceneObject, path);
    }

    private void CheckSetting(TemplatePart part, Component component, SettingSlot slot, string path)
    {
        if (!slot.Property.CanRead) return;
        object? value = slot.Property.GetValue(component);
        // What a template uses gets its values from there.
        string user = part.Where.Contains($"{path}.xml:", StringComparison.Ordinal) ? "" : $" in {path}";
        string where = $"{part.Where}: {part.Type.Name}{user}";
        if (value is null && slot.IsOnlyForContent && _nullability.Create(slot.Property).WriteState == NullabilityState.NotNull)
            _faults.Add($"{where} needs \"{slot.Name}\"");
        if (value is null || slot.Property.GetCustomAttribute<NamesAttribute>() is not { } names) return;
        foreach (object? name in value is IEnumerable list and not string ? list : new[] { value })
            if (name is not (null or "") && _known.TryGetValue(names.Kind, out var exists) && !exists(name.ToString()!))
                _faults.Add($"{where} names the {names.Kind} \"{name}\", which does not exist");
    }
}
