using Engine;
using Ostrel.BuildTools;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>
/// Asks the player to get a newer version in a popup of the game's own. The framework's own one, which can also insist, is
/// <see cref="AppUpdateNotify.AppUpdateNotifyManager"/>.
/// </summary>
public static class UpdateNotifyHelper
{
    public enum EResult
    {
        Update = 1,
        NotNow = 2,
    }

    /// <param name="onHide">Told the answer once. A popup that can't be loaded counts as "not now".</param>
    public static void ShowPopup(Action<EResult> onHide)
    {
        var holder = Host.Current.Get<Holder>();
        if (holder.Popup.IsGone()) (holder.Popup, holder.View) = TryLoadView();
        if (holder.View is { } view) view.Show(onHide);
        else onHide(EResult.NotNow);
    }

    private static (SceneObject? Popup, IUpdateNotifyPopupView? View) TryLoadView()
    {
        var settings = Host.Current.Content.Get<UpdateNotifySettings>(SettingAssetHelper.GetDefaultResourcePath<UpdateNotifySettings>());
        if (settings is null) return Fail("셋팅 로드에 실패했습니다.");
        string path = settings.ViewPrefabPath;
        if (path.Length == 0) return Fail("셋팅에 프리팹 경로가 없습니다.");
        if (Host.Current.Content.Get<SceneObject>(path) is not { } template) return Fail($"뷰 프리팹 로드에 실패했습니다. 경로 : {path}");
        if (ObjectUtil.Instantiate(template, null) is not { } popup) return Fail($"뷰 생성에 실패했습니다. 경로 : {path}");
        if (popup.Get<IUpdateNotifyPopupView>() is not { } view)
        {
            popup.Destroy();
            return Fail($"뷰에서 IUpdateNotifyPopupView 를 찾지 못했습니다. 경로 : {path}");
        }

        popup.KeepAcrossScenes();
        return (popup, view);
    }

    private static (SceneObject? Popup, IUpdateNotifyPopupView? View) Fail(string text)
    {
        Host.Current.Log.Error($"[UpdateNotifyHelper.TryLoadView] {text}");
        return default;
    }

    private sealed class Holder
    {
        public SceneObject? Popup { get; set; }

        public IUpdateNotifyPopupView? View { get; set; }
    }
}
