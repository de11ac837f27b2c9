/*
 * Preset asks the current host for Loaded, whose initializer reads the template by its path or,
 * when content gives null, makes a preset of even curves.
 */
using Engine;

namespace Coilrun.Util;

public static class AnimationCurveHelper
{
    private const string PATH_PRESET = "Util/AnimationCurvePreset";

    /// <summary>The curves that all of the game shares.</summary>
    public static AnimationCurvePreset Preset => Host.Current.Get<Loaded>().Preset;

    private sealed class Loaded
    {
        public AnimationCurvePreset Preset { get; } =
            Host.Current.Content.Get<AnimationCurvePreset>(PATH_PRESET) ?? new AnimationCurvePreset();
    }
}
