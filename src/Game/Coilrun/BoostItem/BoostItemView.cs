/*
 * Shows one button for each boost type inside a frame and reports, when the frame closes, whether
 * the player pressed start. Init builds the buttons once; each opening then refreshes selection
 * and counts before Show, and a first-time player gets Guide after it. Selection belongs to the
 * caller: a press goes out through the context and comes back as RefreshSelect, which also moves
 * the guide on. Closing settles the icons and the guide, so that the same view can be opened
 * again.
 */
using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.BoostItem;

/// <summary>The choice of boosts between the lobby and a match.</summary>
public sealed class BoostItemView : BoostItemView_Base, IAutoPlayable
{
    private const string PATH_BOOST_ITEM_BUTTON = "BoostItem/BoostItemButton";
    private const float FlightTime = 0.3f; // seconds
    private const float LandingTime = 0.15f;
    private const float DimWhileGuided = 0.5f;

    private readonly Dictionary<EBoostType, BoostItemButton> _buttonDict = [];
    /// <summary>
    /// The guide's next step, run by RefreshSelect; null while no guide is waiting for a press.
    /// </summary>
    private Action? _onButtonClick;
    /// <summary>
    /// Read only when the frame closes, so a close that doesn't come from the start button reports
    /// false.
    /// </summary>
    private bool _isStarted;

    public ScreenFrame Frame { get; init; } = null!;

    Button IAutoPlayable.NextButton => BTN_Start;

    private static AnimationCurvePreset Curves => AnimationCurveHelper.Preset;

    public void Init(BoostItemViewContext context)
    {
        foreach (var type in context.Types)
        {
            // One button that can't be opened ends the loop, and the types after it get none. The
            // other methods walk _buttonDict, so they pass over the missing types.
            if (ObjectUtil.OpenView<BoostItemButton>(PATH_BOOST_ITEM_BUTTON, RTF_Layout) is not { } button) return;
            button.Init(
                type, context.Buffs.GetValueOrDefault(type), () => context.Select(type),
                () => context.ShowShop(type));
            _buttonDict[type] = button;
        }
    }

    public void RefreshSelect(IReadOnlySet<EBoostType> selectedSet)
    {
        // Runs before the buttons change. The refresh that precedes Show finds null here, because
        // Settle has cleared the step at the last closing.
        _onButtonClick?.Invoke();
        foreach (var (type, button) in _buttonDict) button.Select(selectedSet.Contains(type));
    }

    public void RefreshCount(IReadOnlyDictionary<EBoostType, int> itemCountDict)
    {
        foreach (var (type, button) in _buttonDict) button.RefreshCount(itemCountDict.GetValueOrDefault(type));
    }

    /// <param name="closed">Told, once the view has gone, whether the match is to start.</param>
    /// <param name="startPoint">Where on the screen the start button is to lie; none leaves it in the middle.</param>
    public void Show(Action<bool> closed, Vector2? startPoint = null)
    {
        _isStarted = false;
        GO_Guide.SetActive(false);
        CVG_Content.IsInteractable = true;
        Frame.Closed += () =>
        {
            // Comes before the callback, so the caller gets control with the guide ended and the
            // icons back in place.
            Settle();
            closed(_isStarted);
        };
        Frame.Show();
        LayStartButton(startPoint);
    }

    /// <summary>Lets the first ones fly in one by one, and then shows what to do with them.</summary>
    /// <param name="focusType">The one at which it points.</param>
    /// <param name="itemCountDict">What the player has then.</param>
    public void Guide(EBoostType focusType, IReadOnlyDictionary<EBoostType, int> itemCountDict) =>
        StartRoutine(Co_Guide(focusType, itemCountDict));

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Must be set before Close, as the Closed handler reads it. Any button but start counts as
        // turning back.
        _isStarted = button == BTN_Start;
        Frame.Close();
    }

    /// <summary>
    /// Moves the whole card up or down, never sideways, until the middle of the start button is
    /// level with the point. If the point lies 120 units above that middle in the button's own
    /// space, the card rises by 120.
    /// </summary>
    private void LayStartButton(Vector2? point)
    {
        if (point is not { } wanted || CVG_Content.Transform.Parent is not RectTransform card) return;
        // Measured at the size that it has once it has come.
        card.LocalScale = Vector3.One;
        card.Rebuild();
        var start = BTN_Start.Place;
        card.AnchoredPosition += new Vector2(0, start.ToLocal(wanted).Y - start.Rect.Center.Y);
    }

    private IEnumerator Co_Guide(EBoostType focusType, IReadOnlyDictionary<EBoostType, int> itemCountDict)
    {
        // No press may reach the content while the icons fly; it is opened again after the last
        // has landed.
        CVG_Content.IsInteractable = false;
        foreach (var button in _buttonDict.Values)
        {
            button.IconTF.SetParent(TF_Spread, keepWorldPlace: false);
            // Scale zero hides each icon at the shared starting spot until its turn comes.
            button.IconTF.LocalPosition = button.IconTF.LocalScale = Vector3.Zero;
        }

        while (!Frame.IsStill) yield return null;
        foreach (var (type, button) in _buttonDict) yield return Co_Receive(button, itemCountDict.GetValueOrDefault(type));
        CVG_Content.IsInteractable = true;
        if (!_buttonDict.TryGetValue(focusType, out var focused))
        {
            Host.Log.Error($"{focusType}타입 버튼이 없습니다.");
            yield break;
        }

        FocusOverlayHelper.Apply(focused.SceneObject, DimWhileGuided);
        PointAt(focused.Transform);
        // The first selection ends the focus and moves the pointer to the start button; the next
        // one hides the pointer. EndGuide has to run first, because it clears _onButtonClick and
        // hides GO_Guide, which would undo the two lines after it.
        _onButtonClick = () =>
        {
            EndGuide();
            PointAt(BTN_Start.Transform);
            _onButtonClick = () => GO_Guide.SetActive(false);
        };
    }

    /// <summary>
    /// Grows the icon at the shared spot, flies it home to its button, and only then raises the
    /// count, so that the number changes as the icon lands.
    /// </summary>
    private static IEnumerator Co_Receive(BoostItemButton button, int count)
    {
        var icon = button.IconTF;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostItem_Onboarding_Icon_Grow);
        yield return SimpleLerp.Co_LerpScale(icon, Curves.EaseIn, FlightTime);
        // Keeps its place on the screen while changing parent, so LocalPosition becomes the
        // distance from home and the flight can end at zero.
        icon.SetParent(button.IconParentTF, keepWorldPlace: true);
        yield return null;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostItem_Onboarding_Icon_Move);
        var from = icon.LocalPosition;
        // The middle point bends the path: from (200, 100, 0) it is (210, 150, 0), which swings
        // the icon further out before it comes in.
        yield return SimpleLerp.Co_LerpLocalPosition_Bezier(
            icon, from, from * new Vector3(1.05f, 1.5f, 0.75f), Vector3.Zero, FlightTime, Curves.EaseIn);
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.BoostItem_Onboarding_Icon_Place);
        button.RefreshCount(count);
        yield return SimpleLerp.Co_Bounce_Horizontal(icon, LandingTime, Curves.EaseInOut);
    }

    private void PointAt(Transform target)
    {
        GO_Guide.Transform.SetParent(target, keepWorldPlace: false);
        GO_Guide.SetActive(true);
    }

    /// <summary>
    /// Also called on each closing, so it has to work when no guide was shown.
    /// </summary>
    private void EndGuide()
    {
        _onButtonClick = null;
        GO_Guide.SetActive(false);
        FocusOverlayHelper.Clear();
    }

    // Whoever is taken away while they fly finds them in their places the next time.
    private void Settle()
    {
        EndGuide();
        // PlaceIcon restores parent, position and scale, whichever stage of the flight the icon
        // had reached.
        foreach (var button in _buttonDict.Values) button.PlaceIcon();
    }
}
