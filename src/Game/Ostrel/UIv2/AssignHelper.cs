/*
 * Keeps one mounted listener in the current host's AssignHelper: MountUI replaces it, UnmountUI
 * clears it, and Mounted gives null while there is none.
 */
using Engine;

namespace Ostrel.UIv2;

/// <summary>Keeps the one view that clicks are meant for.</summary>
public sealed class AssignHelper
{
    private IClickEventable? _mountedScript;

    public static IClickEventable? Mounted => Host.Current.Get<AssignHelper>()._mountedScript;

    public static bool MountUI(IClickEventable? script)
    {
        // A destroyed item is still a non-null reference, so it is tested apart; a refused call
        // leaves the earlier one mounted.
        if (script is null or SceneItem { IsDestroyed: true })
        {
            Host.Current.Log.Error("[Ostrel.UIv2.AssignHelper.MountUI] UI 또는 오브젝트가 존재하지 않습니다.");
            return false;
        }

        Host.Current.Get<AssignHelper>()._mountedScript = script;
        return true;
    }

    /// <summary>Does nothing when another one is mounted.</summary>
    public static void UnmountUI(IClickEventable? script)
    {
        var helper = Host.Current.Get<AssignHelper>();
        if (helper._mountedScript == script) helper._mountedScript = null;
    }
}
