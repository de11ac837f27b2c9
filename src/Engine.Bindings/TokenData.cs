namespace Engine.Bindings;

/// <summary>What the start of an id binds.</summary>
/// <param name="Key">The token in front of the id's first underscore.</param>
/// <param name="ClassName">The component class of the field.</param>
/// <param name="Namespace">Where the class is.</param>
internal sealed record TokenData(string Key = "", string ClassName = "", string Namespace = "")
{
    public string FullName => $"global::{Namespace}.{ClassName}";
}
