using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>
/// A counter of something that the player owns. What comes in flies to it and is counted up; what goes out is gone at once.
/// Of several counters of one kind only the newest makes a show of it.
/// </summary>
[OwnPlace(typeof(RectTransform))]
public abstract class CurrencyHUDBase_Long : Component
{
    private const float LeastCountTime = 0.25f; // seconds

    private readonly List<ObtainInfo> _obtainInfos = [];
    private long _value;
    private float _lastAnimAt;
    private float _lastHapticAt;
    private Picture? _fxIcon;
    private Vector2 _fxSize;

    public bool UseAbsorbFx { get; set; } = true;

    public int MinFxMaxCountPerObtain { get; init; } = 1;

    public int MaxFxMaxCountPerObtain { get; init; } = 30;

    /// <summary>Icons that fly for one piece.</summary>
    public float FxCountPerValue { get; init; } = 0.8f;

    /// <summary>Set by the template like the settings below.</summary>
    public CurrencyEffector? Fx { get; init; }

    public Image? Icon { get; init; }

    public Animator? IconAnim { get; init; }

    public Text? ValueTMP { get; init; }

    protected virtual float Interval_Anim => 0.1f;

    protected virtual float Interval_Haptic => 0.1f;

    /// <summary>The newest counter of a kind.</summary>
    public static CurrencyHUDBase_Long? GetFocusedHUD(Type type) => Registry.GetValueOrDefault(type)?.List.LastOrDefault();

    /// <summary>
    /// Tells all counters of a kind an amount. Each of them hears of a change, so a repeat in the same frame is passed over.
    /// </summary>
    public static void RefreshAll(Type type, long value, bool force = false)
    {
        if (!Registry.TryGetValue(type, out var infos)) return;
        var now = (Host.Current.Clock.Frame, value);
        if (!force && infos.Last == now) return;
        infos.Last = now;
        for (int i = infos.List.Count - 1; i >= 0; i--) infos.List[i].OnRefresh(value, useSkipAnim: i < infos.List.Count - 1);
    }

    public void RefreshAll_CurrentType(long value) => RefreshAll(GetType(), value);

    public void Refresh(bool useSkipAnim) => OnRefresh(GetCurrencyValue_FromUserData(), useSkipAnim);

    public void Refresh(long value, bool useSkipAnim) => OnRefresh(value, useSkipAnim);

    /// <summary>With everything that is still in flight.</summary>
    public long Calc_TargetValue() => _value + _obtainInfos.Sum(info => info.Target);

    /// <summary>What the counter shows.</summary>
    public long Calc_CurrentValue() => _value + _obtainInfos.Sum(info => info.Current);

    public void SetSpreadPoint_FromUI(Vector3 worldPosition) => Fx?.SetSpreadPoint_FromUI(worldPosition);

    public void SetAbsorbPoint_FromUI(Vector3 worldPosition) => Fx?.SetAbsorbPoint_FromUI(worldPosition);

    public void SetFxInfo(Picture icon, Vector2 size) => (_fxIcon, _fxSize) = (icon, size);

    public void ClearFxInfo() => (_fxIcon, _fxSize) = (null, Vector2.Zero);

    protected override void OnCreated()
    {
        if (Fx is null) return;
        Fx.Init();
        Fx.OnAbsorbParticle += OnAbsorbParticle;
    }

    protected override void OnEnabled()
    {
        if (!Registry.TryGetValue(GetType(), out var infos)) Registry[GetType()] = infos = new HUDInfos();
        infos.List.Add(this);
        RegistEvent(RefreshAll_CurrentType);
        OnRefresh(GetCurrencyValue_FromUserData(), useSkipAnim: true);
    }

    protected override void OnDisabled()
    {
        Registry.GetValueOrDefault(GetType())?.List.Remove(this);
        UnregistEvent(RefreshAll_CurrentType);
    }

    /// <summary>An icon has landed.</summary>
    protected virtual void _OnAbsorbParticle()
    {
    }

    /// <summary>Icons are landing; called only so often that each time can be felt.</summary>
    protected virtual void PlayHaptic()
    {
    }

    /// <summary>Listens to the currency.</summary>
    protected abstract void RegistEvent(Action<long> callback);

    protected abstract void UnregistEvent(Action<long> callback);

    protected abstract long GetCurrencyValue_FromUserData();

    protected virtual string ValueToString(long value) => value.ToString("0", System.Globalization.CultureInfo.InvariantCulture);

    private static Dictionary<Type, HUDInfos> Registry => Host.Current.Get<Dictionary<Type, HUDInfos>>();

    private void OnRefresh(long value, bool useSkipAnim)
    {
        if (useSkipAnim)
        {
            StopRoutines();
            Fx?.HideAllParticle();
            _obtainInfos.Clear();
            _value = value;
        }
        else
        {
            long gain = value - Calc_TargetValue();
            if (gain > 0 && IsActiveAndEnabled)
            {
                var info = new ObtainInfo(gain);
                _obtainInfos.Add(info);
                StartRoutine(Co_PlayFx(info));
                return;
            }

            _value += gain;
        }

        ApplyValue_ForUI();
    }

    private void ApplyValue_ForUI()
    {
        if (ValueTMP is not null) ValueTMP.Value = ValueToString(Math.Max(0, Calc_CurrentValue()));
    }

    private void OnAbsorbParticle()
    {
        float now = (float)Host.Clock.Time;
        if (now - _lastAnimAt > Interval_Anim)
        {
            IconAnim?.Play("Bounce");
            _lastAnimAt = now;
        }

        if (now - _lastHapticAt > Interval_Haptic)
        {
            PlayHaptic();
            _lastHapticAt = now;
        }

        _OnAbsorbParticle();
    }

    private IEnumerator Co_PlayFx(ObtainInfo info)
    {
        float countTime = LeastCountTime;
        if (UseAbsorbFx && Fx is not null)
        {
            float wait = -1;
            int count = (int)Math.Clamp(
                MathF.Round(FxCountPerValue * info.Target), MinFxMaxCountPerObtain, MaxFxMaxCountPerObtain);
            var (icon, size) = _fxIcon is null ? (Icon?.Picture, Icon?.Place.Size ?? Vector2.Zero) : (_fxIcon, _fxSize);
            Fx.Play(icon, size, count, (first, last) =>
            {
                wait = first;
                countTime = MathF.Max(countTime, last - first);
            });
            while (wait < 0) yield return null;
            yield return Wait.Seconds(wait);
        }

        for (float elapsed = 0; elapsed < countTime; elapsed += Host.Clock.DeltaTime)
        {
            info.Current = (long)Math.Round(info.Target * (double)(elapsed / countTime));
            ApplyValue_ForUI();
            if (UseAbsorbFx && Fx is null) OnAbsorbParticle();
            yield return null;
        }

        _value += info.Target;
        _obtainInfos.Remove(info);
        ApplyValue_ForUI();
    }

    /// <summary>Something that came in and is being counted up.</summary>
    private sealed class ObtainInfo(long target)
    {
        public long Target { get; } = target;

        public long Current { get; set; }
    }
}
