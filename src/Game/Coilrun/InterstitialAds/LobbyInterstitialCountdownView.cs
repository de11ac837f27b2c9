using System.Globalization;

namespace Coilrun.InterstitialAds;

/// <summary>A small label that tells of the ad to come, so that whoever is there can prevent it.</summary>
public sealed class LobbyInterstitialCountdownView : LobbyInterstitialCountdownView_Base
{
    private const string HASH_STATE = "iState";

    private ICountdownInst? _inst;
    private Func<bool>? _isAdDue;
    private int _seconds;

    private enum EState
    {
        Default = 0,
        Show = 1,
        Hide = 2,
    }

    /// <param name="isAdDue">Whether an ad would come now. Asked with each second; without one the countdown ends unseen.</param>
    public void Init(ICountdownInst inst, Func<bool> isAdDue) => (_inst, _isAdDue) = (inst, isAdDue);

    protected override void Update()
    {
        if (_inst is null || _isAdDue is null) return;
        int seconds = _inst.CurState == CountdownInst.EState.Countdown ? _inst.Countdown : 0;
        if (seconds == _seconds) return;
        _seconds = seconds;
        bool isShown = seconds > 0 && _isAdDue();
        AMT_Rect.SetInt(HASH_STATE, (int)(isShown ? EState.Show : EState.Hide));
        if (isShown) TMP_Text.Value = string.Create(CultureInfo.InvariantCulture, $"ADS IN {seconds}");
    }
}
