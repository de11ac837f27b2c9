/*
 * Compares the brightness of the level colours on the name plate template, so that they can be
 * told apart without seeing hue.
 */
using Coilrun.Snake;
using Engine;

namespace Game.Tests.Coilrun.Snake;

public sealed class NamePlateTests
{
    // Many people can't tell red from green.
    [Fact]
    public void Levels_of_stronger_and_weaker_rivals_differ_in_more_than_hue()
    {
        using var host = TestHost.Start();
        var plate = host.Content.Get<SceneObject>("Snake/NamePlate")!.Get<NamePlate>()!;

        Assert.True(Brightness(plate.WeakerColor) / Brightness(plate.StrongerColor) >= 2.5f);
        Assert.True(Brightness(plate.StrongerRim) / Brightness(plate.StrongerColor) >= 2.5f);
    }

    // As contrasts of texts are measured.
    private static float Brightness(Color color)
    {
        // The 0.05 keeps the ratio finite for black: black gives 0.05 and white 1.05, a ratio of
        // 21.
        return (0.2126f * Light(color.R)) + (0.7152f * Light(color.G)) + (0.0722f * Light(color.B)) + 0.05f;

        static float Light(float value) => value <= 0.04045f ? value / 12.92f : MathF.Pow((value + 0.055f) / 1.055f, 2.4f);
    }
}
