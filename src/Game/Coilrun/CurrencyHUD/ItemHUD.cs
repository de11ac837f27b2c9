using System.Numerics;
using Ostrel.UI;

namespace Coilrun.CurrencyHUD;

/// <summary>What was picked up in a match. The match tells it each amount.</summary>
public sealed class ItemHUD : CurrencyHUDBase_Long
{
    public void SetSpreadPoint(Vector3 canvasWorldPosition) => SetSpreadPoint_FromUI(canvasWorldPosition);

    protected override void RegistEvent(Action<long> callback)
    {
    }

    protected override void UnregistEvent(Action<long> callback)
    {
    }

    protected override long GetCurrencyValue_FromUserData() => 0;

    protected override string ValueToString(long value) => "x" + CurrencyHUDManager.GetCurrencyUnit(value);
}
