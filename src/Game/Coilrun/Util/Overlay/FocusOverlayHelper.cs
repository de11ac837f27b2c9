using Engine;
using Engine.UI;

namespace Coilrun.Util;

/// <summary>Darkens the screen and lifts one element above the dark, so that a guide can point at it.</summary>
public static class FocusOverlayHelper
{
    private const int DIMD_ORDER = 9;
    private const int CANVAS_ORDER = 10;

    public static bool IsActive => Current.Target is not null;

    private static Focus Current => Host.Current.Get<Focus>();

    public static bool IsTarget(SceneObject? target) => target is not null && Current.Target == target;

    public static void Apply(SceneObject target, float dimAlpha)
    {
        var log = Host.Current.Log;
        log.Info("FocusOverlayHelper Apply");
        if (IsActive)
        {
            log.Info("FocusOverlayHelper 이미 사용 중으로 끄고 재시작합니다.");
            Clear();
        }

        var focus = Current;
        // One guide often follows another. Two darks over each other would flash.
        if (focus.Dimd.IsGone()) focus.Dimd = TemporaryViewHelper.CreateDimdView();
        else focus.Dimd.Stay();
        focus.Dimd?.SetAlpha(dimAlpha);
        focus.Dimd?.SetSortingOrder(DIMD_ORDER);
        focus.Target = target;
        if (target.Transform is not RectTransform place) return;
        focus.OriginOrder = place.Order;
        place.Order = CANVAS_ORDER;
    }

    public static void Clear()
    {
        var focus = Current;
        if (focus.Target is not { } target) return;
        Host.Current.Log.Info("FocusOverlayHelper Clear");
        if (!target.IsGone() && target.Transform is RectTransform place)
        {
            // The dark is still there, and would fall on it.
            TemporaryViewHelper.FadeImageOf(place);
            place.Order = focus.OriginOrder;
        }

        if (!focus.Dimd.IsGone()) focus.Dimd.Leave();
        (focus.Target, focus.OriginOrder) = (null, null);
    }

    public static void SetDimdViewAlpha(float alpha)
    {
        if (IsActive && !Current.Dimd.IsGone()) Current.Dimd.SetAlpha(alpha);
    }

    private sealed class Focus
    {
        public DimdView? Dimd { get; set; }

        public SceneObject? Target { get; set; }

        public int? OriginOrder { get; set; }
    }
}
