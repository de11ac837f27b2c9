namespace Engine.Content;

/// <summary>The name by which content sets a property, where its own would be long or means another thing.</summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class WrittenAsAttribute(string name) : Attribute
{
    public string Name => name;
}
