namespace Desktop;

/// <summary>There is no screen to draw on.</summary>
public sealed class NoDisplayException()
    : Exception("The game needs a desktop with OpenGL 3.3, which comes with the graphics driver.");
