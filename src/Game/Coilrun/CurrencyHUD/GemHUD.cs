using System.Numerics;
using Coilrun.UserData;
using Coilrun.Util;
using Ostrel.Statics;

namespace Coilrun.CurrencyHUD;

/// <summary>The player's gems.</summary>
public sealed class GemHUD : ShortcutHUD
{
    public override ECurrencyHUDType Type => ECurrencyHUDType.Gem;

    protected override ESensoryFeedbackMoment? AbsorbMoment => ESensoryFeedbackMoment.HUD_On_Absorb_Gem_Icon;

    /// <summary>Where the next gems fly from: the place on the canvas that earned them.</summary>
    public static void SetSpreadPoint(Vector3 canvasWorldPosition) =>
        GetFocusedHUD<GemHUD>()?.SetSpreadPoint_FromUI(canvasWorldPosition);

    /// <summary>Whether gems fly to the counter, or it only counts.</summary>
    public static void UseFX(bool use) => UseFX<GemHUD>(use);

    protected override void RegistEvent(Action<long> callback) => UserDataManager.Wallet.OnChangedGemEvent += callback;

    protected override void UnregistEvent(Action<long> callback) => UserDataManager.Wallet.OnChangedGemEvent -= callback;

    protected override long GetCurrencyValue_FromUserData() => UserDataManager.Wallet.GetValue(ECurrencyType.Gem);

    protected override string ValueToString(long value) => CurrencyHUDManager.GetCurrencyUnit(value, useNumberSymbol: false);
}
