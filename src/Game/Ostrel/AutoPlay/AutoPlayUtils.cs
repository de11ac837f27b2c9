using System.Collections;
using System.Globalization;
using Engine;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Util;

namespace Ostrel.AutoPlay;

/// <summary>What playing by itself, recording and repeating share.</summary>
public static class AutoPlayUtils
{
    public static void PrintLog(string log)
    {
        var host = Host.Current;
        host.Log.Warning(string.Create(CultureInfo.InvariantCulture, $"[AutoPlay][{host.Clock.Time}] {log}"));
    }

    /// <summary>The button on which something lies, or which it is.</summary>
    public static Button? FindButtonParent(SceneObject? touched) => touched?.GetInParents<Button>();

    /// <summary>Presses a button a little later, if it is still there then, and calls back in any case.</summary>
    /// <param name="button">What is pressed.</param>
    /// <param name="seconds">On the game's clock.</param>
    /// <param name="doneCallback">Called once, also when the view has gone meanwhile.</param>
    public static void PressLater(Button button, float seconds, Action doneCallback)
    {
        if (App.Coroutine(Co_Press(button, seconds, doneCallback)) is null) doneCallback();
    }

    private static IEnumerator Co_Press(Button button, float seconds, Action doneCallback)
    {
        yield return CoroutineUtil.WaitForSeconds(seconds);
        if (!button.IsGone()) button.Click();
        doneCallback();
    }
}
