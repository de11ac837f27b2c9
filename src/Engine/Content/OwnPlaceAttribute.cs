namespace Engine.Content;

/// <summary>
/// Marks a component that is a thing of its own, such as a button: in a template its element makes a child object
/// that stands on this kind of place. The element of any other component adds it to the object that holds it.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class OwnPlaceAttribute(Type place) : Attribute
{
    public Type Place => place;
}
