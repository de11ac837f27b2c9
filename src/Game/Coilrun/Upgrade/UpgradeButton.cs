using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Upgrade;

/// <summary>One upgrade: what the next level brings, and what it costs.</summary>
public sealed class UpgradeButton : UpgradeButton_Base
{
    private const string PATH_ICON = "Icon/Reward/ICN_";
    private const float UPGRADE_INTERVAL = 0.05f; // seconds
    private const float VIDEO_INTERVAL = 0.7f;
    private const float PopScale = 1.1f;

    private EUpgradeType _type;
    private Action<EUpgradeType>? _tryUpgrade;
    private double _nextUpgrade;
    private Tween? _pop;
    private bool _isAffordable;

    public bool IsGuided => GO_Guide.ActiveSelf;

    public void Init(EUpgradeType type, Action<EUpgradeType> tryUpgrade)
    {
        (_type, _tryUpgrade) = (type, tryUpgrade);
        TMP_Title.Locale = type switch
        {
            EUpgradeType.Level => LocaleKey.START_LEVEL,
            EUpgradeType.Speed => LocaleKey.SPEED,
            EUpgradeType.Item => LocaleKey.ITEM_POWER,
            _ => null,
        };
        IMG_Icon.Picture = Host.Content.Get<Picture>($"{PATH_ICON}{type}Upgrade");
        ShowGuide(false);
    }

    /// <param name="info">What the next level brings.</param>
    /// <param name="price">In coins.</param>
    /// <param name="affordable">Otherwise a video pays for it.</param>
    public void Refresh(string info, long price, bool affordable)
    {
        TMP_Info.Value = info;
        TMP_Cost.Value = CurrencyHUDManager.GetCurrencyUnit(price, true);
        // Who buys one level after the other shouldn't land in a video.
        if (_isAffordable && !affordable) _nextUpgrade = Host.Clock.Time + VIDEO_INTERVAL;
        _isAffordable = affordable;
        CVG_AD.Fade(!affordable);
    }

    public void ShowGuide(bool isShown) => GO_Guide.SetActive(isShown);

    public override void OnButtonEvent(Button button)
    {
        // One press can arrive twice.
        if (Host.Clock.Time < _nextUpgrade) return;
        _nextUpgrade = Host.Clock.Time + UPGRADE_INTERVAL;
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Lobby_Upgrade);
        _tryUpgrade?.Invoke(_type);
        _pop?.Finish();
        _pop = this.ScaleTo(PopScale, UPGRADE_INTERVAL).Ease(EEase.Linear).Loop(ELoop.Yoyo, 2);
    }
}
