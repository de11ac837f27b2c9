namespace Engine.Drawing;

/// <summary>The portrait screen that the game always sees, whatever the size of the window.</summary>
public static class Screen
{
    public const int Width = 1080;

    public const int Height = 1920;

    public const float Aspect = (float)Width / Height;
}
