namespace Engine.Content;

/// <summary>A scene template that was read, as the inert pattern that the game holds of it.</summary>
internal sealed record Template(SceneObject Pattern);
