using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;

namespace Coilrun.Luckyspin.UI;

/// <summary>A field of a wheel with its prize.</summary>
public sealed class RoulettePiece : RoulettePiece_Base
{
    private const float BlinkTime = 0.1f; // seconds
    private const int Blinks = 2;
    private const float WonScale = 1.25f;

    /// <summary>Where it lies on its wheel, in degrees. Set by the template like the two below.</summary>
    public float RotationZ { get; init; }

    public Color Ground { get; init; } = Color.White;

    /// <summary>Of its text, which must be read on that ground.</summary>
    public TextStyle? Lettering { get; init; }

    public void Init(ILuckyspinItemInst item)
    {
        SetActiveHighlight(false);
        IMG_Icon.Picture = ViewUtil.LoadIcon(item);
        TMP_Content.Value = ViewUtil.ConvertText(item);
    }

    public void SetActiveHighlight(bool isActive)
    {
        CVG_Highlight.SceneObject.SetActive(isActive);
        IMG_Icon.Transform.LocalScale = Vector3.One;
    }

    /// <summary>Lights up, and then blinks.</summary>
    public IEnumerator Co_Appear(float duration, Curve curve)
    {
        // Its light lies over its neighbours.
        Transform.SetAsLastSibling();
        SetActiveHighlight(true);
        CVG_Highlight.Alpha = 0;
        IMG_Icon.ScaleTo(WonScale, duration).Ease(EEase.OutBack);
        yield return CVG_Highlight.FadeTo(1, duration).Ease(curve);
        for (int i = 0; i < Blinks; i++)
        {
            yield return CVG_Highlight.FadeTo(0, BlinkTime);
            yield return CVG_Highlight.FadeTo(1, BlinkTime);
        }
    }

    protected override void OnCreated()
    {
        Transform.LocalEuler = new Vector3(0, 0, RotationZ);
        IMG_BG.Color = Ground;
        if (Lettering is not null) TMP_Content.Style = Lettering;
    }
}
