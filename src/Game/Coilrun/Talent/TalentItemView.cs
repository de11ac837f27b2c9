using System.Numerics;
using Coilrun.CustomShop;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;

namespace Coilrun.Talent;

/// <summary>A talent on the board: a bud of the beanstalk, or a flower beside it.</summary>
public abstract class TalentItemView : TalentItemView_Base, IAutoPlayable
{
    private const float PurchasedScale = 1.2f;
    private const float BounceTime = 0.05f; // seconds

    private Action<TalentItemView>? _select;
    private TalentItemState? _state;

    /// <summary>Leads down to the talent before it. Set by the template like what follows.</summary>
    public RectTransform GaugeBar { get; init; } = null!;

    /// <summary>Lies over what the player can't reach yet.</summary>
    public Color LockedColor { get; init; }

    /// <summary>The leaves of a bud that he has reached.</summary>
    public Picture Leaf { get; init; } = null!;

    public Picture LockedLeaf { get; init; } = null!;

    /// <summary>Where its bubble opens.</summary>
    public RectTransform ContentRTF => RTF_Content;

    public Talent Talent { get; private set; } = null!; // by Init

    Button IAutoPlayable.NextButton => BTN_Select;

    /// <param name="talent">What it shows.</param>
    /// <param name="gaugeBarHeight">From the talent before it.</param>
    /// <param name="select">Called when it is pressed.</param>
    public void Init(Talent talent, float gaugeBarHeight, Action<TalentItemView> select)
    {
        (Talent, _select) = (talent, select);
        GaugeBar.SceneObject.SetActive(talent.ViewIndex != 0);
        GaugeBar.Height = gaugeBarHeight;
        TMP_AbilityInfo.Value = $"+ {talent.Value}";
    }

    public void Refresh(TalentItemState state)
    {
        _state = state;
        bool isReached = state.IsCompleted || (state.IsMyTurn && !state.IsLocked);
        IMG_Select.Picture = TalentUtil.GetButton(Talent.Type, state.IsCompleted);
        IMG_Select.Color = state.IsLocked && !state.IsCompleted ? LockedColor : Color.White;
        IMG_Icon.Picture = TalentUtil.GetIcon(Talent.Item, isReached);
        IMG_Leaf.Picture = state.IsLocked && !state.IsCompleted ? LockedLeaf : Leaf;
        GO_GreenDot.SetActive(state.HasGreenDot);
        GO_Complete.SetActive(state.IsCompleted);
        HLG_Chip.Surface = Host.Content.Theme.Find<SurfaceStyle>(state.IsCompleted ? "chip-go" : isReached ? "chip-dark" : "chip-common");
        foreach (var bar in LIST_IMG_GaugeBar) bar.Amount = state.IsCompleted ? 1 : 0;
    }

    /// <summary>Stalk, or vine and leaf, grow up to it.</summary>
    /// <param name="duration">In seconds.</param>
    /// <param name="done">Called when it is there.</param>
    public void StartProgress(float duration, Action done)
    {
        foreach (var bar in LIST_IMG_GaugeBar) bar.FillTo(1, duration).Ease(EEase.OutExpo);
        Tween.After(duration, () =>
        {
            BTN_Select.StopTweens();
            BTN_Select.Transform.LocalScale = Vector3.One;
            BTN_Select.ScaleTo(PurchasedScale, BounceTime).Ease(EEase.Linear).Loop(ELoop.Yoyo, 2);
            done();
        }).TiedTo(this);
    }

    public void SetInteractable(bool isInteractable) => Get<CanvasGroup>()!.IsInteractable = isInteractable;

    public override void OnButtonEvent(Button button)
    {
        CustomShopUtil.Pop(BTN_Select);
        _select?.Invoke(this);
    }

    // As its bubble, though a guide lifts it.
    int IAutoPlayable.GetOrder() => 0;

    // An open bubble says what comes next.
    bool IAutoPlayable.IsReady() => BTN_Select is { IsActiveAndEnabled: true, IsUsable: true }
        && FocusOverlayHelper.IsTarget(SceneObject) && _state is { IsCompleted: false } && RTF_Content.GetInChildren<MiniPopupView>() is null;
}
