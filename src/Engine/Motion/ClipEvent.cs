namespace Engine.Motion;

/// <summary>Something that a clip tells at a certain second of its run.</summary>
public readonly record struct ClipEvent(float Time, int Number);
