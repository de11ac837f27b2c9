using Coilrun.CurrencyHUD;
using Coilrun.InterstitialAds;
using Coilrun.UserData;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>The screens between two matches, over the idle arena.</summary>
public sealed class LobbyManager : SingletonBase<LobbyManager>
{
    private const string PATH_LOBBY_VIEW = "Lobby/LobbyView";

    private Action? _startGame;
    private LobbyView? _view;
    private bool _showIdleInterstitial;

    public void Init(Action startGame) => _startGame = startGame;

    public void Enter()
    {
        Exit();
        // A new player sees nothing but the arena and the start button.
        bool isNew = UserDataManager.Stage.TotalAttempt == 0;
        CurrencyHUDManager.Instance.Apply(
            isNew ? EHUDState.Show_Shortcut_Off_Setting_Off : EHUDState.Show_Shortcut_Off_Setting_On, nameof(LobbyManager));
        _view = ObjectUtil.OpenView<LobbyView>(PATH_LOBBY_VIEW);
        int stage = UserDataManager.Stage.StageNumber;
        _view?.Init(stage, StageThemeData.GetData(stage)?.TextKey, () => _startGame?.Invoke());
        if (_showIdleInterstitial) LobbyInterstitalManager.Instance.PlayTimer();
    }

    /// <summary>From the next visit on, an ad comes to whoever leaves the lobby alone.</summary>
    public void ShowIdleInterstitial() => _showIdleInterstitial = true;

    public void Exit()
    {
        if (_view.IsGone()) return;
        LobbyInterstitalManager.Instance.StopTimer();
        CurrencyHUDManager.Instance.Revert(nameof(LobbyManager));
        _view.SceneObject.Destroy();
        _view = null;
    }
}
