using Engine;

namespace Ostrel.Util.STM;

/// <summary>A short notice that slides up and fades.</summary>
public static class SimpleToastMessage
{
    private const string VIEW_PATH = "Ostrel/SimpleToastMessageView";
    private const int SortingOrder = 200;

    /// <summary>Makes it ready before it is needed.</summary>
    public static void Init() => View();

    /// <param name="message">An empty one shows nothing.</param>
    /// <param name="doneCallback">Called when it is gone, unless another one took its place.</param>
    /// <param name="sortingOrder">Over which screens it lies; none is over the usual ones.</param>
    public static void Show(string? message, Action? doneCallback = null, int? sortingOrder = null)
    {
        if (!string.IsNullOrEmpty(message)) View()?.Show(message, doneCallback, sortingOrder ?? SortingOrder);
    }

    private static SimpleToastMessageView? View()
    {
        var holder = Host.Current.Get<Holder>();
        if (!holder.View.IsGone()) return holder.View;
        holder.View = ObjectUtil.LoadAndInstantiate<SimpleToastMessageView>(VIEW_PATH, null);
        if (holder.View is null) Host.Current.Log.Error("[SimpleToastMessage.Init] 토스트 팝업 프리팹을 로드하지 못했습니다.");
        holder.View?.SceneObject.KeepAcrossScenes();
        return holder.View;
    }

    private sealed class Holder
    {
        public SimpleToastMessageView? View { get; set; }
    }
}
