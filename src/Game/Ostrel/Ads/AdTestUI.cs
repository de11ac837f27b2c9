/*
 * Shows a developer's panel whose buttons call AdManager and whose log tells what was asked and
 * what came back. OnButtonEvent finds the method for the button pressed; that method writes a
 * line, checks what stands in the way, and hands AdManager a callback where an answer is to come.
 * Lines go through Write, which keeps the latest in a queue and redraws the whole text.
 */
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.Ads;

/// <summary>Asks for ads of each format, for developers who want to see what comes.</summary>
public sealed class AdTestUI : AdTestUI_Base
{
    private const string PATH = "AdTestUI";
    private const float LoadBudget = 5; // seconds
    private const int MostLines = 14;

    private readonly Queue<string> _lines = [];

    /// <summary>Opens the panel. There is only one.</summary>
    public static void Create()
    {
        // The open panel is remembered in the host's Holder. A Panel that is still null has to
        // count as gone, or the first one would never open.
        var holder = Host.Current.Get<Holder>();
        if (!holder.Panel.IsGone()) return;
        holder.Panel = ObjectUtil.OpenView<AdTestUI>(PATH);
        holder.Panel?.SceneObject.KeepAcrossScenes();
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_ShowBanner) ShowBanner();
        else if (button == BTN_HideBanner) HideBanner();
        else if (button == BTN_ShowInterstitial) ShowInterstitial();
        else if (button == BTN_ShowRewardedVideo) ShowRewardedVideo();
        else if (button == BTN_ClearLog) Clear();
        else if (button == BTN_Close) SceneObject.Destroy();
    }

    private void ShowBanner()
    {
        Write("AdManager.ShowBanner");
        // Only a note: the call below is made all the same, while the full screens stop at this
        // check.
        if (!AdManager.Enable) Write("AdManager is disabled");
        AdManager.ShowBanner();
    }

    private void HideBanner()
    {
        Write("AdManager.HideBanner");
        AdManager.HideBanner();
    }

    private void ShowInterstitial()
    {
        Write("AdManager.ShowInterstitial");
        if (!AdManager.Enable) Write("AdManager is disabled");
        else if (!AdManager.IsInterstitialReady()) Write("Interstitial is not ready");
        else AdManager.ShowInterstitial(isShown => Write($"AdManager.ShowInterstitial.onComplete : {isShown}"), "", waitUntilLoaded: true);
    }

    private void ShowRewardedVideo()
    {
        Write("AdManager.ShowRewardedVideo");
        if (!AdManager.Enable) Write("AdManager is disabled");
        else if (!AdManager.IsRewardedAdReady()) Write("RewardedVideo is not ready");
        else
        {
            AdManager.ShowRewardedVideo(
                code => Write($"AdManager.ShowRewardedVideo.onComplete : {code}"), "", waitUntilLoaded: true, LoadBudget);
        }
    }

    // An answer may come when the panel is closed.
    private void Write(string line)
    {
        if (this.IsGone()) return;
        _lines.Enqueue(line);
        // One line comes in and at most one goes out, so the queue stays at fourteen: the 15th
        // pushes out the first.
        if (_lines.Count > MostLines) _lines.Dequeue();
        TMP_Log.Value = string.Join('\n', _lines);
    }

    private void Clear()
    {
        _lines.Clear();
        TMP_Log.Value = "";
    }

    private sealed class Holder
    {
        public AdTestUI? Panel { get; set; }
    }
}
