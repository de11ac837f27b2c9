using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Restaurant.UI;

/// <summary>What a match is multiplied with: a pile of pancakes for each step, and a marker on that of the player.</summary>
public sealed class MultiplierLadder : MultiplierLadder_Base
{
    private const float CUR_CARD_SCALEUP = 1.2f; // the marker beside a step
    private const float Pale = 0.3f;
    private const float Bounced = 1.5f;
    private const float BounceTime = 0.07f; // seconds, each way
    private const float Popped = 1.2f;
    private const float PopTime = 0.05f;

    private IReadOnlyList<float> _multipliers = [];

    /// <summary>Where the marker is between the first step (0) and the last (1).</summary>
    public float Share
    {
        get
        {
            float first = PlaceOf(0).X, last = PlaceOf(LastStep).X;
            return last == first ? 0 : (RTF_CurBonus.AnchoredPosition.X - first) / (last - first);
        }
    }

    private int LastStep => Math.Min(_multipliers.Count, LIST_CLS_Bonus.Count) - 1;

    public void Init(IReadOnlyList<float> multiplierDatas)
    {
        _multipliers = multiplierDatas;
        for (int i = 0; i < LIST_CLS_Bonus.Count; i++)
        {
            LIST_CLS_Bonus[i].GO_Self.SetActive(i <= LastStep);
            LIST_IMG_Stack[i].SceneObject.SetActive(i <= LastStep);
            if (i <= LastStep) LIST_CLS_Bonus[i].TMP_Bonus.Value = TextOf(i);
        }
    }

    /// <summary>Puts the marker on a step.</summary>
    public void Show(int step)
    {
        RTF_CurBonus.StopTweens();
        RTF_CurBonus.Transform.LocalScale = Vector3.One;
        RTF_CurBonus.AnchoredPosition = RTF_CurBonus.AnchoredPosition with { X = PlaceOf(step).X };
        RTF_CurBonus.Width = SlotOf(step).RTF_Self.Width * CUR_CARD_SCALEUP;
        Reach(step);
    }

    /// <summary>Lets the marker glide. What it says changes with <see cref="Reach"/>.</summary>
    public Tween MoveTo(int step, double seconds) => RTF_CurBonus.AnchorXTo(PlaceOf(step).X, seconds);

    /// <summary>The marker says what a step is worth. Pancakes beyond it are still to come.</summary>
    public void Reach(int step)
    {
        TMP_CurBonus.Value = TextOf(step);
        for (int i = 0; i < LIST_IMG_Stack.Count; i++) LIST_IMG_Stack[i].Color = Color.White.WithAlpha(i <= step ? 1 : Pale);
    }

    /// <summary>The marker has arrived.</summary>
    public void Pop() => RTF_CurBonus.ScaleTo(Popped, PopTime).Loop(ELoop.Yoyo, 2);

    public void Stop() => RTF_CurBonus.StopTweens();

    /// <summary>What the marker says jumps.</summary>
    public void Bounce()
    {
        TMP_CurBonus.StopTweens();
        TMP_CurBonus.Transform.LocalScale = Vector3.One;
        TMP_CurBonus.ScaleTo(Bounced, BounceTime).Loop(ELoop.Yoyo, 2);
    }

    private Vector2 PlaceOf(int step) => SlotOf(step).RTF_Self.AnchoredPosition;

    // A ladder may have more steps than there are piles: they share the last one, and the marker says what they are worth.
    private Bonus SlotOf(int step) => LIST_CLS_Bonus[Math.Clamp(step, 0, LIST_CLS_Bonus.Count - 1)];

    private string TextOf(int step) => string.Create(CultureInfo.InvariantCulture, $"x{_multipliers[step]}");
}
