using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>Counts one kind of reward while the boxes of a track are opened.</summary>
public sealed class ProgressRewardPanel : ProgressRewardPanel_Base
{
    private const int MostParticles = 5;
    private const float AppearTime = 0.6f; // seconds
    private const float CountTime = 0.4f;
    private const float BounceTime = 0.15f;

    private static readonly Vector3 Larger = new(1.2f);
    private static readonly Vector3 Bounced = new(1.5f);

    private long _value;
    private Routine? _coLerpCurrency;
    private Routine? _coLerpScale;

    /// <summary>Set by the template like the next one.</summary>
    public Curve FadeCurve { get; init; } = null!;

    public CurrencyEffector Fx { get; init; } = null!;

    public void Init(Picture? icon)
    {
        IMG_Icon.Picture = icon;
        TMP_Value.Value = "";
        Fx.Init();
        this.SpringUp();
        StartRoutine(SimpleLerp.Co_LerpScale(IMG_Mask.Transform, Larger, Vector3.One, FadeCurve, AppearTime));
        StartRoutine(SimpleLerp.Co_LerpColor(IMG_Mask, Color.White, Color.White.WithAlpha(0), AppearTime, FadeCurve));
    }

    /// <summary>Lets some of it fly in, and counts up when it has arrived.</summary>
    public void Absorb(Transform? spreadTF, long value)
    {
        long next = _value + value;
        // From one on: nobody wins nothing.
        long pre = Math.Clamp(_value, Math.Min(1, next), next);
        _value = next;
        Fx.Play(IMG_Icon.Picture, IMG_Icon.Place.Size, (int)Math.Min(next, MostParticles), null, () => Count(pre, next), spreadTF);
    }

    private void Count(long pre, long next)
    {
        this.SwapCoroutine(ref _coLerpCurrency, SimpleLerp.Co_LerpCurrency(TMP_Value, pre, next, CountTime, FadeCurve));
        IMG_Icon.Transform.LocalScale = Vector3.One;
        this.SwapCoroutine(ref _coLerpScale, SimpleLerp.Co_BounceScale(IMG_Icon.Transform, Bounced, FadeCurve, BounceTime));
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Progress_Reward_Absorb_Bounce);
    }
}
