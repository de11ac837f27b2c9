using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Darkens the whole screen.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class DimdView : Component
{
    private const float FadeTime = 0.15f; // seconds

    private Routine? _leave;

    public Image Dimd { get; init; } = null!;

    public CanvasGroup Group { get; init; } = null!;

    public RectTransform RTF => (RectTransform)Transform;

    public void SetAlpha(float alpha) => Dimd.FadeTo(alpha, FadeTime);

    public void SetSortingOrder(int order) => RTF.Order = order;

    /// <summary>Fades away, unless it is wanted again meanwhile.</summary>
    public void Leave() => _leave = this.Invoke(Group.Co_FadeOut(FadeTime), SceneObject.Destroy);

    /// <summary>Darkens again from where it is.</summary>
    public void Stay()
    {
        this.ReleaseCoroutine(ref _leave);
        Dimd.StopTweens();
        Dimd.SetAlpha(Dimd.Color.A * Group.Alpha);
        Group.Show();
    }
}
