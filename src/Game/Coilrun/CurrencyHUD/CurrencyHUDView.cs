using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.CurrencyHUD;

/// <summary>The row of counters over all screens.</summary>
public sealed class CurrencyHUDView : CurrencyHUDView_Base
{
    private const string PATH_HUD = "CurrencyHUD/";
    private const float FadeTime = 0.15f; // seconds

    private readonly Dictionary<ECurrencyHUDType, ICurrencyHUD> _hudDict = [];
    private double _hiddenSince;

    /// <summary>Set by the template.</summary>
    public CanvasGroup CanvasGroup { get; init; } = null!;

    /// <summary>Each new counter stands before the others.</summary>
    public void AddHUD(ECurrencyHUDType type, Action onClickShortcut)
    {
        if (_hudDict.ContainsKey(type)) return;
        if (ObjectUtil.LoadAndInstantiate<ICurrencyHUD>($"{PATH_HUD}{type}HUD", RTF_HUD) is not { } hud)
        {
            Host.Log.Error($"HUD 프리팹이 없습니다. {type}");
            return;
        }

        hud.TF.SetAsFirstSibling();
        hud.AddOnClickShortcut(onClickShortcut);
        _hudDict.Add(type, hud);
        // What is about to fly there must know where it stands.
        RTF_HUD.Rebuild();
    }

    public void RemoveHUD(ECurrencyHUDType type)
    {
        if (!_hudDict.Remove(type, out var hud)) return;
        hud.GO.Destroy();
        RTF_HUD.Rebuild();
    }

    public void SetActive_HUD(ECurrencyHUDType type, bool active)
    {
        _hudDict.GetValueOrDefault(type)?.GO.SetActive(active);
        RTF_HUD.Rebuild();
    }

    /// <param name="state">What the open screen wants.</param>
    /// <param name="hasShop">Without one there are no plus buttons.</param>
    public void Apply(EHUDState state, bool hasShop)
    {
        if (state == EHUDState.Hide) TemporaryViewHelper.FadeImageOf(this);
        SceneObject.SetActive(state != EHUDState.Hide);
        if (state == EHUDState.Hide) return;
        CVG_Setting.Fade(state is EHUDState.Show_Shortcut_Off_Setting_On or EHUDState.Show_Shortcut_On_Setting_On);
        bool hasShortcuts = hasShop && state is EHUDState.Show_Shortcut_On_Setting_Off or EHUDState.Show_Shortcut_On_Setting_On;
        foreach (var hud in _hudDict.Values) hud.EnableShortcut(hasShortcuts);
    }

    protected override void OnEnabled()
    {
        // From one screen to the next they go and come within a frame: nobody shall see that.
        if (Host.Clock.UnscaledTime > _hiddenSince) StartRoutine(CanvasGroup.Co_FadeIn(FadeTime));
        else CanvasGroup.Alpha = 1;
    }

    protected override void OnDisabled() => _hiddenSince = Host.Clock.UnscaledTime;
}
