using System.Collections;
using System.Numerics;
using Coilrun.Util;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>The bar of tabs at the bottom of the lobby, and the room above it that they share.</summary>
public sealed class LobbyView : LobbyView_Base
{
    internal const string PATH_LOBBY_MENU_BUTTON = "Lobby/LobbyMenuButton";
    private const float RedDotInterval = 1; // seconds
    private const float LeaveTime = 0.15f;
    private const float ComeTime = 0.2f;

    private readonly List<LobbyMenuButton> _buttonList = [];
    private LobbyViewContext? _context;

    /// <summary>Lays out the tabs. Set by the template like what follows.</summary>
    public Dock Dock { get; init; } = null!;

    /// <summary>Where a new tab is presented.</summary>
    public RectTransform Center { get; init; } = null!;

    /// <summary>Above the tab that shows.</summary>
    public Afterimage LeftPage { get; init; } = null!;

    public Vector2 OnLayoutPos { get; init; }

    public Vector2 OffLayoutPos { get; init; }

    public Vector2 OnBannerSize { get; init; }

    public Vector2 OffBannerSize { get; init; }

    /// <summary>How much of the lower edge bar and banner take.</summary>
    public Vector2 OnScreenOffset { get; init; }

    public Vector2 OffScreenOffset { get; init; }

    /// <summary>All but one tab is darkened.</summary>
    public bool HasForcedGuide => _buttonList.Exists(static button => button.IsForceGuided);

    /// <summary>The parent of every tab's view.</summary>
    public RectTransform ScreenRTF => RTF_Screen;

    public void Init(IReadOnlyList<ELobbyButtonType> types, LobbyViewContext context)
    {
        foreach (var type in types)
        {
            if (ObjectUtil.OpenView<LobbyMenuButton>(PATH_LOBBY_MENU_BUTTON, Dock.RTF) is not { } button) return;
            button.Init(type, context);
            _buttonList.Add(button);
        }

        Dock.Init([.. _buttonList]);
        _context = context;
    }

    public LobbyMenuButton? GetButton(ELobbyButtonType type) => _buttonList.Find(button => button.Type == type);

    public void FocusButton(ELobbyButtonType type)
    {
        if (Find(type) is not { } button) return;
        Dock.FocusButton(button.Index);
        button.LobbyIcon.Bounce();
        if (!button.IsForceGuided) button.HideGuide();
        // Elsewhere they would cover what is on offer.
        foreach (var each in _buttonList) each.SetActive_Balloon(type == ELobbyButtonType.Home);
    }

    public void ActiveInteract(bool active) => Get<CanvasGroup>()!.IsInteractable = active;

    /// <summary>To be called before another tab's view takes the place of the one that shows: it fades away while the other one comes.</summary>
    public void TurnPage()
    {
        CVG_Screen.StopTweens();
        // Whole, also when it is still on its way itself: who leafs quickly would see through both.
        CVG_Screen.Alpha = 1;
        LeftPage.Take(RTF_Screen, LeaveTime);
        CVG_Screen.Alpha = 0;
        CVG_Screen.FadeTo(1, ComeTime).Ease(EEase.OutCubic);
    }

    public void SetActiveButtonLayout(bool active)
    {
        RTF_Bar.SceneObject.SetActive(active);
        AdaptBanner(BannerHelper.IsBannerVisible);
    }

    public void RefreshBalloon(ELobbyButtonType type, int attemptCount) => Find(type)?.RefreshBalloon(attemptCount);

    public void ShowGuide(ELobbyButtonType type, bool useDim) => Find(type)?.ShowGuide(useDim);

    public void HideGuide(ELobbyButtonType type) => GetButton(type)?.HideGuide();

    public void ClearGuide() => _buttonList.ForEach(static button => button.HideGuide());

    public bool IsForceGuided(ELobbyButtonType type) => GetButton(type) is { IsForceGuided: true };

    /// <param name="type">The tab.</param>
    /// <param name="immediate">Without presenting it.</param>
    /// <param name="doneCallback">Called once, also when there is no such tab.</param>
    public void OpenButton(ELobbyButtonType type, bool immediate, Action doneCallback)
    {
        if (GetButton(type) is not { } button) doneCallback();
        else if (immediate) button.Open(true, doneCallback);
        // The lobby waits for the end, whatever becomes of this view.
        else if (App.Coroutine(ButtonShow.Co_Open(button, Center, doneCallback)) is null) doneCallback();
    }

    protected override void OnEnabled()
    {
        // Who left for a match may have done so while a page still came.
        CVG_Screen.Alpha = 1;
        StartRoutine(Co_CheckRedDots());
    }

    protected override void Update() => AdaptBanner(BannerHelper.IsBannerVisible);

    private LobbyMenuButton? Find(ELobbyButtonType type)
    {
        var button = GetButton(type);
        if (button is null) Host.Log.Error($"{type} 버튼이 없습니다.");
        return button;
    }

    private IEnumerator Co_CheckRedDots()
    {
        while (_context is null) yield return null;
        while (true)
        {
            foreach (var button in _buttonList) button.SetActive_RedDot(_context.CheckRedDot(button.Type));
            yield return CoroutineUtil.WaitForSeconds(RedDotInterval);
        }
    }

    private void AdaptBanner(bool on)
    {
        bool hasBar = RTF_Bar.SceneObject.ActiveSelf;
        var room = (hasBar, on) switch
        {
            (true, true) => OnScreenOffset,
            (true, false) => OffScreenOffset,
            (false, true) => OnBannerSize,
            (false, false) => Vector2.Zero,
        };
        RTF_Screen.Margin = new Vector4(room, 0, 0);
        RTF_Banner.SizeOffset = hasBar && on ? OnBannerSize : OffBannerSize;
        RTF_Bar.AnchoredPosition = on ? OnLayoutPos : OffLayoutPos;
        GO_LoadingIcon.SetActive(hasBar && on);
    }
}
