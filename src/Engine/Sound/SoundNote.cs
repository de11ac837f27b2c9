namespace Engine.Sound;

/// <summary>One tone of a recipe.</summary>
/// <param name="Pitch">In hertz, at its beginning.</param>
/// <param name="End">In hertz; none ends as the instrument does.</param>
/// <param name="Start">In seconds.</param>
/// <param name="Length">Seconds in which it fades.</param>
internal readonly record struct SoundNote(
    Instrument Instrument, float Pitch, float? End, float Start, float Length, float Volume);
