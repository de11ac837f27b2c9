namespace Engine.Bindings;

/// <summary>What the start of an id says about the field that binds the element.</summary>
internal static class Prefixes
{
    public const string List = "LIST_";
    public const string Group = "CLS_";

    private static readonly Dictionary<string, string> Types = new()
    {
        ["GO"] = "global::Engine.SceneObject",
        ["TF"] = "global::Engine.Transform",
        ["RTF"] = "global::Engine.UI.RectTransform",
        ["TMP"] = "global::Engine.UI.Text",
        ["LBL"] = "global::Engine.UI.Text",
        ["TXT"] = "global::Engine.UI.Text",
        ["IMG"] = "global::Engine.UI.Image",
        ["RIMG"] = "global::Engine.UI.RawImage",
        ["BTN"] = "global::Engine.UI.Button",
        ["SLD"] = "global::Engine.UI.Slider",
        ["SR"] = "global::Engine.UI.ScrollView",
        ["CVG"] = "global::Engine.UI.CanvasGroup",
        ["VLG"] = "global::Engine.UI.Column",
        ["HLG"] = "global::Engine.UI.Row",
        ["GLG"] = "global::Engine.UI.Grid",
        ["AMT"] = "global::Engine.Motion.Animator",
        ["ANI"] = "global::Engine.Motion.Animator",
        ["PTC"] = "global::Engine.Particles.ParticleEffect",
        ["PS"] = "global::Engine.Particles.ParticleEffect",
    };

    /// <summary>The type that an id binds, or none for an id that only gives its element a name.</summary>
    public static string? TypeOf(string id)
    {
        string single = WithoutList(id);
        int end = single.IndexOf('_');
        return end > 0 && Types.TryGetValue(single.Substring(0, end), out string type) ? type : null;
    }

    /// <summary>The class of a group: "Reward" for "CLS_Reward" and for "LIST_CLS_Reward".</summary>
    public static string? GroupOf(string id)
    {
        string single = WithoutList(id);
        return single.StartsWith(Group, StringComparison.Ordinal) ? single.Substring(Group.Length) : null;
    }

    public static bool IsList(string id) => id.StartsWith(List, StringComparison.Ordinal);

    private static string WithoutList(string id) => IsList(id) ? id.Substring(List.Length) : id;
}
