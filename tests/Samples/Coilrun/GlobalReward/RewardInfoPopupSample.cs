/*
 * Shows four reward popups on one screen, two with lists of rewards and two with text. Place makes
 * the screen and a named spot for each popup to point at. Create loads a new popup under the
 * screen each time.
 */
using System.Numerics;
using Coilrun.GlobalReward;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Samples.Coilrun.GlobalReward;

/// <summary>One in the middle and one that would stick out at the side; single things tell their name.</summary>
internal sealed class RewardInfoPopupSample() : Sample(GlobalRewardManager.PATH_REWARD_INFO_POPUP)
{
    public override void Open()
    {
        // The order matters below: box[0] is the coins, box[2] the epic skin, and the first two
        // form the short list.
        GlobalRewardInst[] box =
        [
            GlobalRewardInst.CreateRangeReward(EGlobalRewardType.Coin_StageBased, 5000, 9000),
            GlobalRewardInst.CreateRangeReward(EGlobalRewardType.Gem, 100, 200),
            GlobalRewardInst.CreateCommonReward(EGlobalRewardType.RandomSkin_Epic, 1),
            GlobalRewardInst.CreateCommonReward(EGlobalRewardType.BoostItem_Magnet, 3),
        ];
        var screen = Place("Screen", null, Vector2.Zero);
        Create(screen).Show([.. box.Take(2).Select(GlobalRewardUtil.GetInfoFace)], Place("Middle", screen, new Vector2(0, 350)), screen);
        // All four rewards at a spot 300 to the right, which makes this the popup that would stick
        // out.
        Create(screen).Show([.. box.Select(GlobalRewardUtil.GetInfoFace)], Place("Side", screen, new Vector2(300, 100)), screen);
        Create(screen).Show(GlobalRewardUtil.GetInfoText(box[0]), Place("Coins", screen, new Vector2(-250, -150)), screen);
        Create(screen).Show(GlobalRewardUtil.GetInfoText(box[2]), Place("Skin", screen, new Vector2(100, -400)), screen);
    }

    /// <summary>
    /// The cast holds because the object is created with a RectTransform as its place; a null
    /// parent is for the screen.
    /// </summary>
    private static RectTransform Place(string name, RectTransform? parent, Vector2 at) =>
        (RectTransform)new SceneObject(name, parent, place: new RectTransform { AnchoredPosition = at }).Transform;

    private RewardInfoPopup Create(RectTransform screen) => ObjectUtil.LoadAndInstantiate<RewardInfoPopup>(Path, screen)!;
}
