namespace Desktop;

/// <summary>There is no screen to draw on.</summary>
public sealed class NoDisplayException() : Exception(
    "No display found that knows OpenGL: start the game on a desktop, or set DISPLAY. OpenGL comes with the graphics driver.");
