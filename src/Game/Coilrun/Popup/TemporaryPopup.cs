using Coilrun.CurrencyHUD;
using Engine;
using Ostrel.UI;

namespace Coilrun.Popup;

/// <summary>
/// Makes the view on the same object a popup: it is counted among the open ones and says what the counters show.
/// </summary>
public sealed class TemporaryPopup : Component
{
    public EHUDState HudState { get; set; }

    /// <summary>Whether there is room for the baubles beside coins and gems.</summary>
    public bool HasBaubles { get; set; }

    /// <summary>Whether what lies behind it must stay as it is.</summary>
    public bool IsRestrictedInput { get; set; }

    /// <summary>A view that isn't <see cref="IClosable"/> closes with its frame.</summary>
    public void Close()
    {
        if (Get<IClosable>() is { } view) view.Close();
        else SceneObject.GetInChildren<ScreenFrame>()?.Close();
    }

    protected override void OnEnabled()
    {
        PopupManager.Instance.Add(this);
        CurrencyHUDManager.Instance.Apply(HudState, Name, HasBaubles);
    }

    protected override void OnDisabled()
    {
        PopupManager.Instance.Remove(this);
        CurrencyHUDManager.Instance.Revert(Name);
    }
}
