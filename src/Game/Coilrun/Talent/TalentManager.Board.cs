/*
 * Runs the talent board: opens it in the lobby, sells talents and leads a new player through the
 * first purchase. Show builds the view once and refreshes it; a pressed talent opens a bubble,
 * whose button goes to TryPurchase, then Purchase, then Celebrate. The data changes at the
 * purchase, while the board is redrawn only when the growth has been played. _isOnboarding, set by
 * Show and cleared by Hide, steers scrolling, bubble and celebration, so both must be called in
 * pairs.
 */
using Coilrun.Lobby;
using Coilrun.Shop;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.LaunchOps.Analytics;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The board on which talents are bought.</summary>
public sealed partial class TalentManager
{
    private const string PATH_TALENT_VIEW = "Talent/TalentView";
    private const string PATH_MINI_POPUP_VIEW = "Talent/MiniPopupView";
    private const string PATH_ITEM_COMPLETE_EFFECT = "Talent/ItemCompleteEffect";
    private const int SCROLL_SPECIAL_OFFSET = 3;
    private const int SCROLL_INITIAL_OFFSET = 1;
    private const float ProgressTime = 0.8f; // seconds

    // The counters may lead elsewhere again after so many.
    private const int GuidedTalents = 2;

    private bool _isOnboarding;
    private TalentView? _talentView;
    private MiniPopupView? _miniPopupView;
    private TouchInvoker? _popupCloser;
    private Action? _onPurchaseTalent;

    /// <summary>The player is shown how to learn: the counters lead nowhere.</summary>
    public bool IsBlockHud => _isOnboarding && _normal.PurchasedCount < GuidedTalents;

    /// <param name="onPurchaseTalent">Called after each purchase.</param>
    public void Init(Action onPurchaseTalent)
    {
        _onPurchaseTalent = onPurchaseTalent;
        Printer.Log("Load", "텔런트 데이터 불러오기 완료.");
        LobbyManager.Instance.Add(ELobbyButtonType.Talent, new TalentTab());
    }

    public void Show(RectTransform parent)
    {
        // The view is reused until it is gone, so its groups are computed only when it is made
        // anew.
        CreateView(parent);
        if (_talentView is null) return;
        _talentView.Show(SkinShopManager.Instance.GetEquippedSkinItem()?.Thumbnail);
        // Settled before the refresh and the scroll, since FindScrollTarget depends on it. It
        // stays false when the view can't start the guide.
        _isOnboarding = NeedGuide && _talentView.StartOnboardingStep1();
        if (_isOnboarding)
        {
            GiveFirstPrice();
            AnalyticsHelper.SendCustomEvent_Talent_Onboarding(1);
        }

        RefreshTalentView();
        _talentView.FixedScrollToCenter(FindScrollTarget());
    }

    public void Hide()
    {
        if (_talentView.IsGone()) return;
        // Must run while _isOnboarding is still set, or the guide would not be taken out of the
        // bubble.
        HideMiniPopup();
        if (_isOnboarding)
        {
            _talentView.EndOnboardingStep2();
            AnalyticsHelper.SendCustomEvent_Talent_Onboarding(3);
        }

        _isOnboarding = false;
        _talentView.Hide();
        Save();
    }

    /// <summary>Sells a talent, or says what it still takes.</summary>
    public void TryPurchase(TalentItemView item)
    {
        // The checks go from stage to turn to price, so the player hears of the first obstacle
        // only. Money is looked at last, and no offer opens for a talent that he couldn't learn
        // anyway.
        var talent = item.Talent;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (IsLocked(talent.StageGroup))
        {
            TemporaryViewHelper.ShowToast(LocaleKey.T_STAGE_UNLOCK, talent.StageGroup);
        }
        else if (IsPurchased(talent.Type, talent.ViewIndex) || !IsUnlocked(talent))
        {
            TemporaryViewHelper.ShowToast(LocaleKey.T_LOCK_MESSAGE);
        }
        else if (!UserDataManager.Wallet.CheckEnoughPrice(talent.Item.CurrencyType, talent.Item.currency_value, out long missing))
        {
            ShopManager.Instance.ShowCurrencyOfferView(talent.Item.CurrencyType, missing, RefreshTalentView);
        }
        else
        {
            // Comes before Celebrate, which reads a PurchasedCount that already includes this
            // talent.
            Purchase(talent);
            HideMiniPopup();
            Celebrate(item);
        }
    }

    /// <summary>Learns a talent for its price. Callers look first whether he may and can pay.</summary>
    public void Purchase(Talent talent)
    {
        Find(talent.Type)?.Add(talent.ViewIndex);
        Save();
        talent.Item.PayPrice();
        AnalyticsHelper.SendCustomEvent_Talent_Levelup(talent.Item.unique_id);
        UserDataManager.Achievement.OnDataChanged(EAchievementEvent.UpgradeTalent);
        // Last, so that the listener finds the talent added and the price paid.
        _onPurchaseTalent?.Invoke();
    }

    private static void GoHome() => LobbyManager.Instance.SetMenu(ELobbyButtonType.Home);

    private void CreateView(RectTransform parent)
    {
        if (!_talentView.IsGone()) return;
        _talentView = ObjectUtil.OpenView<TalentView>(PATH_TALENT_VIEW, parent);
        _talentView?.Init(new TalentViewContext(CreateGroups(), GetState, OnClickItemView, GoHome), parent);
    }

    // Only stages with usual talents have a place on the board.
    private List<StageGroup> CreateGroups()
    {
        // Both gaps run on across stages, as a stalk or vine may span their border. They count
        // rows since the last talent of their track: flowers in rows 2 and 5 get gaps 2 and 3, and
        // the second bar is 3 * 250 = 750 high. This needs the rows to be created in order, each
        // once.
        int normalGap = 0, specialGap = 0;
        return [.. (TalentViewOrderData.GetStageGroups(ETalentType.Normal) ?? []).Distinct()
            .Select(stage => new StageGroup(stage, [.. (TalentViewOrderData.GetTalentOrdersByStageGroup(stage) ?? []).Select(CreateRow)]))];

        TalentRow CreateRow(TalentViewOrderData row)
        {
            normalGap++;
            specialGap++;
            var talent = row.normal_talent_item_id == 0 ? null : _normal.Get(TalentViewOrderData.GetViewIndex(ETalentType.Normal, row));
            var flower = row.special_talent_item_id == 0 ? null : _special.Get(TalentViewOrderData.GetViewIndex(ETalentType.Special, row));
            // Takes the gaps before they are reset below.
            var created = new TalentRow(talent, normalGap, flower, specialGap);
            if (talent is not null) normalGap = 0;
            if (flower is not null) specialGap = 0;
            return created;
        }
    }

    /// <summary>
    /// Handed to the view as a function, because rows are made only when their stage comes into
    /// view and need the state of that moment.
    /// </summary>
    private TalentItemState GetState(Talent talent) => new(
        IsPurchased(talent.Type, talent.ViewIndex), HasGreenDot(talent), IsCursor(talent.Type, talent.ViewIndex), IsLocked(talent.StageGroup));

    private void RefreshTalentView()
    {
        if (!_talentView.IsGone()) _talentView.Refresh(UserDataManager.Stage.StageNumber, _normal.PurchasedCount);
    }

    // The first talent is a gift to whoever can't pay for it.
    private static void GiveFirstPrice()
    {
        // Adds only the shortfall: at a price of 100, a player with 30 gets 70.
        if (!UserDataManager.Wallet.CheckEnoughPrice(ECurrencyType.Coin, TalentViewOrderData.GetFirstTalentPrice(), out long missing))
            UserDataManager.Wallet.UpdateCoin(missing, new SourceInfo(ECurrencySource.Talent, "Free"));
    }

    /// <summary>The row to show: the one below the next talent that the player can pay for, in whichever track that comes first.</summary>
    private int FindScrollTarget()
    {
        if (_isOnboarding) return _normal.LastPurchased;
        // 0 means that none can be paid for, or that it is the very first, which has no row below
        // it.
        int normal = _normal.Others.FirstOrDefault(HasGreenDot)?.ViewIndex ?? 0;
        // Turns a flower's index into a row: flower 2 gives 3 * 2 + 1 = 7. -1 means none.
        int special = _special.Others.FirstOrDefault(HasGreenDot) is { } flower
            ? (SCROLL_SPECIAL_OFFSET * flower.ViewIndex) + SCROLL_INITIAL_OFFSET
            : -1;
        if (normal == 0) return special >= 0 ? special : _normal.LastPurchased;
        // The lower row wins. With flower row 7, normal talent 12 would show row 11, so 7 is
        // taken; normal talent 5 shows row 4.
        return special >= 0 && special < normal - 1 ? special : normal - 1;
    }

    private void OnClickItemView(TalentItemView item)
    {
        // Closes the bubble before, while the fields still point to it.
        HideMiniPopup();
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        _miniPopupView = ObjectUtil.OpenView<MiniPopupView>(PATH_MINI_POPUP_VIEW, item.ContentRTF);
        if (_miniPopupView is null)
        {
            // The guide would hold him here for ever.
            if (_isOnboarding) GoHome();
            return;
        }

        _miniPopupView.Show(item.Talent, GetState(item.Talent), () => TryPurchase(item));
        _popupCloser = TemporaryViewHelper.CreateTouchInvoker(_miniPopupView.SceneObject, HideMiniPopup);
        _talentView?.Scroll((RectTransform)_miniPopupView.Transform);
        // The guide now hangs on the bubble's button, so HideMiniPopup has to take it back before
        // the bubble is destroyed.
        if (_isOnboarding) _talentView?.SetTalentGuideParent(_miniPopupView.Purchase.Place);
    }

    private void HideMiniPopup()
    {
        // The guide would go with the bubble.
        if (_isOnboarding) _talentView?.SetTalentGuideParentToOrigin();
        // Needs the bubble, so it precedes the destroying. With no bubble open, the fields are
        // null here.
        TemporaryViewHelper.FadeImageOf(_miniPopupView);
        ObjectUtil.SafeDestroy(_miniPopupView);
        ObjectUtil.SafeDestroy(_popupCloser);
        (_miniPopupView, _popupCloser) = (null, null);
    }

    private void Celebrate(TalentItemView item)
    {
        if (_talentView is not { } view) return;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Talent_Purchase_Progress_Fill);
        TalentView.StartBlocker(ProgressTime);
        // The count is that of the normal track, so flowers leave the background as it is.
        if (item.Talent.Type == ETalentType.Normal) view.StartProgressCompleteBG(ProgressTime, _normal.PurchasedCount);
        if (_isOnboarding) view.EndOnboardingStep1();
        // The refresh waits for the end of the growth; done earlier, it would set the bars to full
        // at once.
        item.StartProgress(ProgressTime, () =>
        {
            ShowCompleteEffect(view, item);
            RefreshTalentView();
            view.ShowCompletePopupView(_isOnboarding, item.Talent, () =>
            {
                // Asked again here, since Hide may have ended the guide in the meantime.
                if (_isOnboarding) StartOnboardingStep2();
            });
        });
    }

    private void ShowCompleteEffect(TalentView view, TalentItemView item)
    {
        // Without the effect there is no feedback either, but the caller still refreshes and shows
        // the popup.
        if (ObjectUtil.OpenView<ItemCompleteEffect>(PATH_ITEM_COMPLETE_EFFECT, item.ContentRTF) is not { } effect) return;
        view.ShowCompleteEffect(effect, _isOnboarding);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Talent_Purchase_Complete);
    }

    private static void StartOnboardingStep2()
    {
        FocusOverlayHelper.Clear();
        LobbyManager.Instance.ShowGuide(ELobbyButtonType.Home, useDim: true);
        // Step 1 is reported by Show and step 3 by Hide, when the player leaves the board.
        AnalyticsHelper.SendCustomEvent_Talent_Onboarding(2);
    }
}
