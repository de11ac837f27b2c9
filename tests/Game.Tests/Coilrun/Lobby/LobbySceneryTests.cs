using System.Numerics;
using Coilrun;
using Coilrun.Snake;
using Coilrun.UserData;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Lobby;

public sealed class LobbySceneryTests
{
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
            var parts = run.Host.FindAll<SnakePart>().FindAll(part => part.Context.BaseTF == player.Transform);
            Assert.True(parts.Count > 15, "he is long");
            var name = player.ReadablePlate!.Bounds;
            foreach (var part in parts)
            {
                var seen = CameraManager.Instance.WorldToViewportPoint(part.WorldPos);
                Assert.InRange(seen.X, 0.25f, 0.75f);
                Assert.InRange(seen.Y, 0.45f, 0.76f);
                var place = Vector3.Transform(part.WorldPos, Quaternion.Inverse(CameraManager.Instance.Rotation));
                var nearest = Vector2.Clamp(new Vector2(place.X, place.Y), name.Min, name.Min + name.Size);
                Assert.True(Vector2.Distance(nearest, new Vector2(place.X, place.Y)) > 0.9f * size, $"his name lies on him after {second} s");
            }
        }
    }
}
