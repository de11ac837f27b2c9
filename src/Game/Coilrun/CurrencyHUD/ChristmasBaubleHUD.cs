using System.Numerics;
using Coilrun.SeasonEvent.Christmas;
using Coilrun.Util;

namespace Coilrun.CurrencyHUD;

/// <summary>The player's baubles, as long as they buy something.</summary>
public sealed class ChristmasBaubleHUD : ShortcutHUD
{
    public override ECurrencyHUDType Type => ECurrencyHUDType.ChristmasBauble;

    protected override ESensoryFeedbackMoment? AbsorbMoment => null;

    /// <summary>Where the next baubles fly from: the place on the canvas that earned them.</summary>
    public static void SetSpreadPoint(Vector3 canvasWorldPosition) =>
        GetFocusedHUD<ChristmasBaubleHUD>()?.SetSpreadPoint_FromUI(canvasWorldPosition);

    /// <summary>Whether baubles fly to the counter, or it only counts.</summary>
    public static void UseFX(bool use) => UseFX<ChristmasBaubleHUD>(use);

    protected override void RegistEvent(Action<long> callback) => ChristmasEventManager.Instance.OnChangedCurrencyEvent += callback;

    protected override void UnregistEvent(Action<long> callback) => ChristmasEventManager.Instance.OnChangedCurrencyEvent -= callback;

    protected override long GetCurrencyValue_FromUserData() => ChristmasEventManager.Instance.Currency;

    protected override string ValueToString(long value) => CurrencyHUDManager.GetCurrencyUnit(value, useNumberSymbol: true);
}
