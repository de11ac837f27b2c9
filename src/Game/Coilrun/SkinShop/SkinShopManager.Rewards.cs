using Coilrun.GlobalReward;
using Coilrun.Skin;
using Coilrun.Util;
using Engine;
using Ostrel.LaunchOps.Ads;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>Skins that the player wins. Whoever waits for such a view is called once, also when there is nothing to show.</summary>
public sealed partial class SkinShopManager
{
    private const string PATH_SKIN_REWARD_VIEW = "SkinShop/SkinRewardView";
    private const string PATH_SKIN_OFFER_VIEW = "SkinShop/SkinOfferView";

    /// <summary>Reveals a skin, also one that he had already. It is his when he leaves the view, or the game.</summary>
    /// <param name="shownOn">Where he has just chosen it. The same snake goes on in this view.</param>
    public void ShowSkinRewardView(int skinID, SourceInfo sourceInfo, Action? doneCallback, SkinStage? shownOn = null)
    {
        if (!IsKnown(skinID)) doneCallback?.Invoke();
        else OpenRewardView(skinID, IsWorthWearing(skinID), Claim, shownOn);

        void Claim(bool equip)
        {
            // The track keeps what was left there, and gives it again.
            if (sourceInfo.Source == ECurrencySource.Progress && Host.Current.HasQuit) return;
            Grant(skinID, sourceInfo);
            if (equip) EquipSkin(skinID);
            doneCallback?.Invoke();
        }
    }

    /// <summary>The same, but it is his before he sees it.</summary>
    /// <param name="isForceEquip">Lets him put it on even when he wears something rarer.</param>
    public void ShowSkinRewardView_Immediate(
        int skinID, SourceInfo sourceInfo, Action? doneCallback, bool isForceEquip = false, SkinStage? shownOn = null)
    {
        if (!IsKnown(skinID))
        {
            doneCallback?.Invoke();
            return;
        }

        Grant(skinID, sourceInfo);
        OpenRewardView(skinID, isForceEquip || IsWorthWearing(skinID), equip =>
        {
            if (equip) EquipSkin(skinID);
            doneCallback?.Invoke();
        }, shownOn);
    }

    /// <summary>Reveals a skin of a grade, drawn from those that he doesn't own yet.</summary>
    /// <param name="draw">Keeps it for whoever leaves the game before he has it.</param>
    public void ShowSkinGachaView(ESkinGachaGrade grade, SourceInfo sourceInfo, Action? doneCallback, SkinDraw? draw = null)
    {
        if (GetSkinGachaID(grade, draw) is { } skinID) ShowSkinRewardView(skinID, sourceInfo, doneCallback);
        else doneCallback?.Invoke();
    }

    /// <summary>Offers a skin that has come out of the shadow. From now on the shop sells it, whatever he answers.</summary>
    public void ShowShadowSkinOfferView(int skinID, Action? doneCallback)
    {
        if (!IsKnown(skinID) || SkinManager.Instance.GetSkinItem(skinID) is not { } skin)
        {
            doneCallback?.Invoke();
            return;
        }

        var preferences = Host.Current.Preferences;
        preferences.Set(skinID + UNLOCK_KEY, 1);
        preferences.Flush();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Offer_Shadow_Skin_Reward_Open);
        void Decline() => doneCallback?.Invoke();
        var view = ObjectUtil.OpenView<SkinOfferView>(PATH_SKIN_OFFER_VIEW, missing: Decline);
        view?.Init(skin, Decline, () => VideoOffer.Watch(ERewardedPlacement.Shadow_Reward, isEarned =>
        {
            var source = new SourceInfo(ECurrencySource.RVReward, nameof(ERewardedPlacement.Shadow_Reward));
            if (isEarned)
            {
                ShowSkinRewardView_Immediate(skinID, source, Close, shownOn: view?.Stage);
                return;
            }

            TemporaryViewHelper.FadeAway(view);
            doneCallback?.Invoke();
        }));

        // The view of the skin has covered this one. It alone fades: nobody sees the offer again.
        void Close()
        {
            ObjectUtil.SafeDestroy(view);
            doneCallback?.Invoke();
        }
    }

    private static bool IsKnown(int skinID)
    {
        if (SkinManager.Instance.Contains(skinID)) return true;
        Printer.Error("IsKnown", $"SkinID:{skinID}의 스킨이 없습니다.");
        return false;
    }

    // Nobody wants to be asked whether he'd rather wear something plainer.
    private bool IsWorthWearing(int skinID) =>
        SkinManager.Instance.GetSkinItem(skinID)?.Grade >= (GetEquippedSkinItem()?.Grade ?? ESkinGrade.Unknown);

    private void Grant(int skinID, SourceInfo sourceInfo)
    {
        PurchaseSkin(skinID, equip: false);
        AnalyticsHelper.Currency.SendEvent_Get_Skin(sourceInfo, EGainSkinType.SnakeSkin, skinID);
    }

    /// <param name="leave">Told whether he wants to wear it. A game that is just ending shows nothing more: he hasn't chosen.</param>
    private static void OpenRewardView(int skinID, bool isShowEquip, Action<bool> leave, SkinStage? shownOn = null)
    {
        if (Host.Current.HasQuit
            || SkinManager.Instance.GetSkinItem(skinID) is not { } skin
            || ObjectUtil.OpenView<SkinRewardView>(PATH_SKIN_REWARD_VIEW) is not { } view)
        {
            leave(false);
            return;
        }

        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.CustomShop_Skin_Reward_Open);
        if (shownOn is not null) view.Stage.GoOnFrom(shownOn);
        view.Init(isShowEquip, skin, () => leave(false), () => leave(true));
    }

    private int? GetSkinGachaID(ESkinGachaGrade grade, SkinDraw? draw)
    {
        // One that he got elsewhere meanwhile would give him nothing.
        if (draw is { Skins: [var kept] } && SkinManager.Instance.Contains(kept) && !HasSkin(kept)) return kept;
        if (SkinGachaData.GetList(SkinGachaGroupData.GetRewardGroupID(grade)) is not { Count: > 0 } rows)
        {
            Printer.Error("GetSkinGachaID", $"Grade:{grade}의 가차데이터가 없습니다");
            return null;
        }

        var missing = rows.FindAll(row => !HasSkin(row.skin_id));
        var picker = new WeightedRandomPicker<SkinGachaData>();
        foreach (var row in missing.Count > 0 ? missing : rows) picker.Add(row, row.prob);
        if (picker.RandomPick()?.skin_id is not { } drawn) return null;
        draw?.Keep([drawn]);
        return drawn;
    }
}
