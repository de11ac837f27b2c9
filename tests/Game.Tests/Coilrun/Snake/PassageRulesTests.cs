/*
 * Follows the path around a pole frame by frame, from four sides.
 */
using System.Numerics;
using Coilrun.Snake;

namespace Game.Tests.Coilrun.Snake;

public sealed class PassageRulesTests
{
    private const int Frames = 100;

    private static readonly Vector3 Exit = new(3, 10, 0);

    [Theory]
    [InlineData(0)]
    [InlineData(90)]
    [InlineData(180)]
    [InlineData(-90)]
    public void A_head_winds_itself_up_a_pole_without_a_jump_wherever_it_comes_from(float degrees)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        var enter = new Vector3(4 * cos, 0, 4 * sin);
        var last = enter;
        float turned = 0;
        for (int frame = 1; frame <= Frames; frame++)
        {
            var place = PassageRules.OnPole(Vector3.Zero, enter, Exit, radius: 3, rounds: 2, frame / (float)Frames);
            Assert.True(Vector3.Distance(last, place) < 1, $"a jump in frame {frame}");
            // The signed angle between two neighbouring places, from their cross and dot product.
            // Summed up, it counts beyond a full round.
            turned += MathF.Atan2((last.X * place.Z) - (last.Z * place.X), (last.X * place.X) + (last.Z * place.Z));
            last = place;
        }

        Assert.Equal(0, Vector3.Distance(Exit, last), 1e-3f);
        // Entry and exit lie in different directions, so up to half a round may be missing or
        // added.
        Assert.Equal(2, turned / MathF.Tau, 0.51f);
    }
}
