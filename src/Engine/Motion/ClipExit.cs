namespace Engine.Motion;

/// <summary>A way from one state to another.</summary>
/// <param name="Target">The name of the other state.</param>
/// <param name="Parameter">What it depends on; none for the way that is taken at the clip's end.</param>
/// <param name="Relation">How the parameter must stand to the value: '=', '!', '&gt;' or '&lt;'.</param>
internal sealed record ClipExit(string Target, string? Parameter = null, char Relation = '!', int Value = 0)
{
    public bool IsOpen(int parameter) => Relation switch
    {
        '=' => parameter == Value,
        '>' => parameter > Value,
        '<' => parameter < Value,
        _ => parameter != Value,
    };
}
