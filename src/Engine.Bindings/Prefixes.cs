namespace Engine.Bindings;

/// <summary>What the start of an id says about the field that binds the element.</summary>
internal static class Prefixes
{
    public const string List = "LIST_";
    public const string Group = "CLS_";

    private static readonly TokenData[] Tokens =
    [
        new("GO", "SceneObject", "Engine"),
        new("TF", "Transform", "Engine"),
        new("RTF", "RectTransform", "Engine.UI"),
        new("TMP", "Text", "Engine.UI"),
        new("LBL", "Text", "Engine.UI"),
        new("TXT", "Text", "Engine.UI"),
        new("IMG", "Image", "Engine.UI"),
        new("RIMG", "RawImage", "Engine.UI"),
        new("BTN", "Button", "Engine.UI"),
        new("SLD", "Slider", "Engine.UI"),
        new("SR", "ScrollView", "Engine.UI"),
        new("CVG", "CanvasGroup", "Engine.UI"),
        new("VLG", "Column", "Engine.UI"),
        new("HLG", "Row", "Engine.UI"),
        new("GLG", "Grid", "Engine.UI"),
        new("AMT", "Animator", "Engine.Motion"),
        new("ANI", "Animator", "Engine.Motion"),
        new("PTC", "ParticleEffect", "Engine.Particles"),
        new("PS", "ParticleEffect", "Engine.Particles"),
    ];

    /// <summary>The type that an id binds, or none for an id that only gives its element a name.</summary>
    public static string? TypeOf(string id)
    {
        string single = WithoutList(id);
        int end = single.IndexOf('_');
        return end > 0 ? Array.Find(Tokens, token => token.Key == single.Substring(0, end))?.FullName : null;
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
