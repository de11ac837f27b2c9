/*
 * Watches the lobby over time to see that the player's snake, his name plate and the coin amounts
 * don't cover each other. Positions in the world are turned into the camera's plane, where they
 * can be compared with the bounds of the plate. Both tests look again at each step, as the snake
 * keeps moving.
 */
using System.Numerics;
using Coilrun;
using Coilrun.Snake;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Lobby;

public sealed class LobbySceneryTests
{
    /// <summary>
    /// Tried with no bought level and with 700, as the distance asked for below grows with the
    /// snake's scale.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(700)]
    public void The_snake_strolls_between_the_cards_and_around_its_name(int boughtLevels)
    {
        using var run = new GameRun();
        UserDataManager.Upgrade.SetValue(EUpgradeType.Level, boughtLevels, autoSave: false);
        run.GoToStage(2);
        run.Run(3);
        for (int second = 0; second < 40; second++)
        {
            run.Run(1);
            var player = run.Host.FindAll<PlayerSnake>()[0];
            float size = player.BaseStat.Scale.X;
            // Other snakes have parts as well, so only those that hang on the player are kept.
            var parts = run.Host.FindAll<SnakePart>().FindAll(part => part.Context.BaseTF == player.Transform);
            Assert.True(parts.Count > 15, "he is long");
            var name = player.ReadablePlate!.Bounds;
            foreach (var part in parts)
            {
                var seen = CameraManager.Instance.WorldToViewportPoint(part.WorldPos);
                // All of him stays in the middle half of the screen's width and in a band somewhat
                // above the middle of its height.
                Assert.InRange(seen.X, 0.25f, 0.75f);
                Assert.InRange(seen.Y, 0.45f, 0.76f);
                // Undoing the camera's rotation leaves X and Y along the screen, the same plane as
                // the plate's bounds.
                var place = Vector3.Transform(part.WorldPos, Quaternion.Inverse(CameraManager.Instance.Rotation));
                // Clamping gives the point of the plate nearest to the part, or the part's own
                // place if it lies inside, where the distance is 0 and the check fails. At scale 2
                // a part has to keep more than 1.8 away.
                var nearest = Vector2.Clamp(new Vector2(place.X, place.Y), name.Min, name.Min + name.Size);
                Assert.True(Vector2.Distance(nearest, new Vector2(place.X, place.Y)) > 0.9f * size, $"his name lies on him after {second} s");
            }
        }
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void What_a_coin_at_home_brought_is_not_written_over_his_name(int seed)
    {
        using var run = new GameRun(seed, hasCoinsAtHome: true);
        run.GoToStage(2);
        int seen = 0;
        // 3000 frames of 1/30 s, so 100 seconds, looked at frame by frame because an amount may
        // show only briefly.
        for (int frame = 0; frame < 100 * 30; frame++)
        {
            run.Run(1.0 / 30);
            var name = run.Host.FindAll<PlayerSnake>()[0].ReadablePlate!.Bounds;
            foreach (var amount in run.Host.FindAll<WorldTMP>().Where(static text => text.IsActiveAndEnabled))
            {
                var place = Vector3.Transform(amount.Tmp.Transform.Position, Quaternion.Inverse(CameraManager.Instance.Rotation));
                Assert.False(name.Overlaps(Rect.Around(new Vector2(place.X, place.Y), amount.Tmp.Extent)), $"{amount.Tmp.Value} after {frame / 30} s");
                seen++;
            }
        }

        // Without a single amount seen, the check above would have passed without testing
        // anything.
        Assert.True(seen > 0, "he found none");
    }
}
