using System.Numerics;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.Statics;

namespace Coilrun.CurrencyHUD;

/// <summary>The player's coins.</summary>
public sealed class CoinHUD : ShortcutHUD
{
    public override ECurrencyHUDType Type => ECurrencyHUDType.Coin;

    protected override ESensoryFeedbackMoment? AbsorbMoment => ESensoryFeedbackMoment.HUD_On_Absorb_Coin_Icon;

    /// <summary>Where the next coins fly from: the place on the canvas that earned them.</summary>
    public static void SetSpreadPoint(Vector3 canvasWorldPosition) =>
        GetFocusedHUD<CoinHUD>()?.SetSpreadPoint_FromUI(canvasWorldPosition);

    /// <summary>Whether coins fly to the counter, or it only counts.</summary>
    public static void UseFX(bool use) => GetFocusedHUD<CoinHUD>()?.UseAbsorbFx = use;

    protected override void RegistEvent(Action<long> callback) => UserDataManager.Wallet.OnChangedCoinEvent += callback;

    protected override void UnregistEvent(Action<long> callback) => UserDataManager.Wallet.OnChangedCoinEvent -= callback;

    protected override long GetCurrencyValue_FromUserData() => UserDataManager.Wallet.GetValue(ECurrencyType.Coin);

    protected override string ValueToString(long value) => CurrencyHUDManager.GetCurrencyUnit(value, useNumberSymbol: true);
}
