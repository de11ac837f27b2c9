using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Drawing;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;

namespace Ostrel.UI;

/// <summary>
/// A counter of something that the player owns. What comes in flies to it and is counted up; what goes out is gone at once.
/// Of several counters of one kind only the newest makes a show of it.
/// </summary>
/// <typeparam name="TValue">The whole numbers in which it counts.</typeparam>
[OwnPlace(typeof(RectTransform))]
public abstract class CurrencyCounter<TValue> : Component
    where TValue : struct, IBinaryInteger<TValue>
{
    private const float LeastCountTime = 0.25f; // seconds

    private readonly List<ObtainInfo> _obtainInfos = [];
    private TValue _value;
    private float _lastAnimAt;
    private float _lastHapticAt;
    private Picture? _fxIcon;
    private Vector2 _fxSize;

    public bool UseAbsorbFx { get; set; } = true;

    public int MinFxMaxCountPerObtain { get; set; } = 1;

    public int MaxFxMaxCountPerObtain { get; set; } = 30;

    /// <summary>Icons that fly for one piece.</summary>
    public float FxCountPerValue { get; set; } = 0.8f;

    /// <summary>Set by the template like the settings below.</summary>
    public CurrencyEffector? Fx { get; init; }

    public Image? Icon { get; init; }

    public Animator? IconAnim { get; init; }

    public Text? ValueTMP { get; init; }

    protected virtual float Interval_Anim => 0.1f;

    protected virtual float Interval_Haptic => 0.1f;

    /// <summary>Something that came in hasn't all landed yet.</summary>
    public bool IsCounting => _obtainInfos.Count > 0;

    private static Dictionary<Type, HUDInfos<TValue>> Registry => Host.Current.Get<Dictionary<Type, HUDInfos<TValue>>>();

    /// <summary>The newest counter of a kind.</summary>
    public static CurrencyCounter<TValue>? GetFocusedHUD(Type type) => GetHUDList(type)?[^1];

    public static T? GetFocusedHUD<T>()
        where T : CurrencyCounter<TValue> => (T?)GetFocusedHUD(typeof(T));

    /// <summary>All counters of a kind that are switched on, the newest last; none when there are none.</summary>
    public static IReadOnlyList<CurrencyCounter<TValue>>? GetHUDList(Type type) =>
        Registry.GetValueOrDefault(type)?.List is { Count: > 0 } list ? list : null;

    public static IEnumerable<T> GetHUDList<T>()
        where T : CurrencyCounter<TValue> => GetHUDList(typeof(T))?.Cast<T>() ?? [];

    /// <summary>
    /// Tells all counters of a kind an amount. Each of them hears of a change, so a repeat in the same frame is passed over.
    /// </summary>
    public static void RefreshAll(Type type, TValue value, bool force = false)
    {
        if (!Registry.TryGetValue(type, out var infos)) return;
        var now = (Host.Current.Clock.Frame, value);
        if (!force && infos.Last == now) return;
        infos.Last = now;
        for (int i = infos.List.Count - 1; i >= 0; i--) infos.List[i].OnRefresh(value, useSkipAnim: i < infos.List.Count - 1);
    }

    public void RefreshAll_CurrentType(TValue value) => RefreshAll(GetType(), value);

    public void Refresh(bool useSkipAnim) => OnRefresh(GetCurrencyValue_FromUserData(), useSkipAnim);

    public void Refresh(TValue value, bool useSkipAnim) => OnRefresh(value, useSkipAnim);

    /// <summary>The amount once everything has landed that is still in flight.</summary>
    public TValue Calc_TargetValue() => _obtainInfos.Aggregate(_value, static (sum, info) => sum + info.Target);

    /// <summary>What the counter shows.</summary>
    public TValue Calc_CurrentValue() => _obtainInfos.Aggregate(_value, static (sum, info) => sum + info.Current);

    public void SetSpreadPoint_FromUI(Vector3 worldPosition) => Fx?.SetSpreadPoint_FromUI(worldPosition);

    /// <param name="worldPos">A place in the arena.</param>
    /// <param name="worldCamera">Shows it.</param>
    public void SetSpreadPoint_FromWorld(Vector3 worldPos, Camera worldCamera) =>
        SetSpreadPoint_FromUI(worldCamera.WorldToScreenPoint(worldPos) with { Z = 0 });

    public void SetAbsorbPoint_FromUI(Vector3 worldPosition) => Fx?.SetAbsorbPoint_FromUI(worldPosition);

    public void SetIcon(Picture? icon) => Icon?.Picture = icon;

    /// <summary>How many icons fly for what comes in.</summary>
    public void SetFxCountInfo(int min, int max, float countPerValue) =>
        (MinFxMaxCountPerObtain, MaxFxMaxCountPerObtain, FxCountPerValue) = (min, max, countPerValue);

    /// <summary>Lets something else fly than its own icon.</summary>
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
        AddGetHUDInfos(GetType()).List.Add(this);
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

    /// <summary>Icons are landing; called only so often that each time can be seen.</summary>
    protected virtual void PlayIconAnim() => IconAnim?.Play("Bounce");

    /// <summary>Icons are landing; called only so often that each time can be felt.</summary>
    protected virtual void PlayHaptic()
    {
    }

    /// <summary>Listens to the currency.</summary>
    protected abstract void RegistEvent(Action<TValue> callback);

    protected abstract void UnregistEvent(Action<TValue> callback);

    protected abstract TValue GetCurrencyValue_FromUserData();

    protected virtual string ValueToString(TValue value) => value.ToString("D", CultureInfo.InvariantCulture);

    /// <summary>For what else follows the shown amount.</summary>
    protected virtual void _ApplyValue_ForUI(TValue value)
    {
    }

    /// <summary>A share of an amount, in whole pieces.</summary>
    protected virtual TValue Part(TValue whole, float share) =>
        TValue.CreateSaturating(Math.Round(double.CreateSaturating(whole) * share));

    private static HUDInfos<TValue> AddGetHUDInfos(Type type) =>
        Registry.TryGetValue(type, out var infos) ? infos : Registry[type] = new HUDInfos<TValue>();

    private void OnRefresh(TValue value, bool useSkipAnim)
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
            var gain = value - Calc_TargetValue();
            if (gain > TValue.Zero && IsActiveAndEnabled)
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
        var shown = TValue.Max(TValue.Zero, Calc_CurrentValue());
        ValueTMP?.Value = ValueToString(shown);
        _ApplyValue_ForUI(shown);
    }

    private void OnAbsorbParticle()
    {
        float now = (float)Host.Clock.Time;
        if (now - _lastAnimAt > Interval_Anim)
        {
            PlayIconAnim();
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
            int count = Math.Clamp(
                int.CreateSaturating(Part(info.Target, FxCountPerValue)), MinFxMaxCountPerObtain, MaxFxMaxCountPerObtain);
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
            info.Current = Part(info.Target, elapsed / countTime);
            ApplyValue_ForUI();
            if (UseAbsorbFx && Fx is null) OnAbsorbParticle();
            yield return null;
        }

        _value += info.Target;
        _obtainInfos.Remove(info);
        ApplyValue_ForUI();
    }

    /// <summary>Something that came in and is being counted up.</summary>
    private sealed class ObtainInfo(TValue target)
    {
        public TValue Target { get; } = target;

        public TValue Current { get; set; }
    }
}
