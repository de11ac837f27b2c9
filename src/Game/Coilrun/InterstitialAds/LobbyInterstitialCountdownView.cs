using System.Globalization;

namespace Coilrun.InterstitialAds;

/// <summary>A small label that tells of the ad to come, so that whoever is there can prevent it.</summary>
public sealed class LobbyInterstitialCountdownView : LobbyInterstitialCountdownView_Base
{
    private const string HASH_STATE = "iState";

    private ICountdownInst? _inst;

    private enum EState
    {
        Default = 0,
        Show = 1,
        Hide = 2,
    }

    public void Init(ICountdownInst inst) => _inst = inst;

    protected override void Update()
    {
        if (_inst is null) return;
        bool isCounting = _inst.CurState == CountdownInst.EState.Countdown;
        AMT_Rect.SetInt(HASH_STATE, (int)(isCounting ? EState.Show : EState.Hide));
        if (isCounting) TMP_Text.Value = string.Create(CultureInfo.InvariantCulture, $"ADS IN {_inst.Countdown}");
    }
}
