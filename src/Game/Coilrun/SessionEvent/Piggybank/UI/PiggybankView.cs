using System.Numerics;
using Coilrun.Popup;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>The piggy bank as a screen: how full it is, and once it is full, what can be smashed.</summary>
public sealed class PiggybankView : PiggybankView_Base, IClosable, IAutoPlayable
{
    private const float LeaveTime = 0.6f; // seconds

    private Action? _onClose;
    private Action? _onMoved;
    private IPurchasePanel? _purchasePanel;

    public CollectingPanel CollectingPanel { get; init; } = null!;

    public MultiplePurchasePanel MultiplePurchasePanel { get; init; } = null!;

    public SinglePurchasePanel SinglePurchasePanel { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="model">What it shows and calls.</param>
    /// <param name="onClose">Called once, when it closes or is taken away, also when there is nothing to show.</param>
    public void Show(PiggybankModel model, Action? onClose)
    {
        // Whoever opened it before has had his turn.
        Tell(ref _onClose);
        _onClose = onClose;
        SceneObject.SetActive(true);
        Refresh(model);
    }

    /// <summary>Swings the hammer over the next piggy.</summary>
    /// <param name="doneCallback">Called once, when it lands, or when the view is gone.</param>
    public void StartBreakPiggy(Action doneCallback) => Move(doneCallback, static (panel, done) => panel.StartBreakPiggy(done));

    /// <summary>Where the smashed piggy's coins fly from.</summary>
    public Vector3 GetSpreadPoint() => _purchasePanel?.GetSpreadPoint() ?? Transform.Position;

    /// <summary>Lets the piggies that are left move up.</summary>
    /// <param name="doneCallback">Called once, when they stand, or when the view is gone.</param>
    public void MoveToNextReward(Action doneCallback) => Move(doneCallback, static (panel, done) => panel.MoveToNextReward(done));

    public void EnableCloseButton(bool enable) => BTN_Close.SceneObject.SetActive(enable);

    public void Hide() => SceneObject.SetActive(false);

    /// <summary>Closes for good. What still flies about after the last blow fades with it, over a screen that can be used.</summary>
    public void Leave() => TemporaryViewHelper.FadeAway(this, LeaveTime);

    void IClosable.Close() => Hide();

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        TemporaryViewHelper.FadeAway(this);
    }

    protected override void OnDisabled() => TellAll();

    private void TellAll()
    {
        Tell(ref _onMoved);
        Tell(ref _onClose);
    }

    private static void Tell(ref Action? callback)
    {
        var call = callback;
        callback = null;
        call?.Invoke();
    }

    private void Refresh(PiggybankModel model)
    {
        EnableCloseButton(false);
        BTN_Continue.SceneObject.SetActive(false);
        _purchasePanel = model.GetCurrRoundRewardCount() > 1 ? MultiplePurchasePanel : SinglePurchasePanel;
        bool isCollecting = model.ProgressState == PiggybankModel.EStateType.Collecting;
        bool isFull = !model.IsAllRewardClaimed()
            && (model.ProgressState == PiggybankModel.EStateType.PurchaseTime || model.IsLastOffer);
        CollectingPanel.SceneObject.SetActive(isCollecting);
        MultiplePurchasePanel.SceneObject.SetActive(isFull && _purchasePanel is MultiplePurchasePanel);
        SinglePurchasePanel.SceneObject.SetActive(isFull && _purchasePanel is SinglePurchasePanel);
        if (isCollecting) CollectingPanel.Show(model, EnableGoingOn);
        else if (isFull) _purchasePanel.Show(model, EnableClosing);
        else HideEmpty(model);

        void EnableClosing() => EnableCloseButton(true);

        // While the bank fills he can do nothing here but go on.
        void EnableGoingOn()
        {
            EnableClosing();
            BTN_Continue.SceneObject.SetActive(true);
            PiggyMotion.Fold([BTN_Continue.Transform]);
            PiggyMotion.Pop(BTN_Continue.Transform);
        }
    }

    // An empty screen without a way out would hold the player.
    private void HideEmpty(PiggybankModel model)
    {
        Host.Log.Error($"고려되지 않은 상태입니다. : {model.ProgressState}");
        Hide();
    }

    private void Move(Action doneCallback, Action<IPurchasePanel, Action> movement)
    {
        Tell(ref _onMoved);
        _onMoved = doneCallback;
        if (IsActiveAndEnabled && _purchasePanel is { SceneObject.ActiveInHierarchy: true } panel) movement(panel, () => Tell(ref _onMoved));
        else Tell(ref _onMoved);
    }
}
