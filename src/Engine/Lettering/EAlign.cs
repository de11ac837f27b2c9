namespace Engine.Lettering;

/// <summary>Where lines stand in their box. Lines that run from right to left swap left and right.</summary>
public enum EAlign
{
    Center,
    Left,
    Right,
}
