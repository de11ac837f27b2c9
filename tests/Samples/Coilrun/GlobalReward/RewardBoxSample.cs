/*
 * Lays out one reward box for each known box type in a grid on a single screen. Open builds this
 * scene itself instead of filling one view. Each box gets its pictures, its place and then the
 * call that opens it.
 */
using System.Numerics;
using Coilrun.GlobalReward;
using Engine;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Util;

namespace Samples.Coilrun.GlobalReward;

/// <summary>All boxes at once, while they open.</summary>
internal sealed class RewardBoxSample() : Sample("GlobalReward/RewardBox")
{
    private const int Columns = 3;
    private const float Scale = 0.46f;

    private static readonly Vector2 Step = new(230, 400);

    public override double TimeToSettle => 1.24;

    public override void Open()
    {
        var screen = new SceneObject("Screen", place: new RectTransform()).Transform;
        var content = Host.Current.Content;
        // The names of the types become picture paths, so a new type is looked up under its own
        // name.
        var types = Enum.GetValues<ERewardBoxType>().Where(static type => type != ERewardBoxType.Unknown).ToArray();
        for (int i = 0; i < types.Length; i++)
        {
            var box = ObjectUtil.LoadAndInstantiate<RewardBox>(Path, screen)!;
            box.Init(content.Get<Picture>($"GlobalReward/BoxIcon/{types[i]}_T"), content.Get<Picture>($"GlobalReward/BoxIcon/{types[i]}_B"));
            // Three columns around the middle, each row 400 lower: index 0 lands at (-230, 320)
            // and index 4 at (0, -80).
            box.Transform.LocalScale = new Vector3(Scale);
            ((RectTransform)box.Transform).AnchoredPosition = new Vector2((i % Columns) - 1, 1 - (i / Columns)) * Step - new Vector2(0, 80);
            box.Open(static () => { });
        }
    }
}
