using System.Numerics;
using Engine;
using Engine.Motion;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>A boost that runs, with its time as a ring. It pops in, and beats before it ends.</summary>
public sealed class BoostSign : BoostSign_Base
{
    private const float EndShare = 0.2f;
    private const float Beat = 0.12f;
    private const float BeatSpeed = 12; // radians a second

    public EBoostType Type { get; init; }

    /// <param name="share">What is left, 1 to 0.</param>
    public void Refresh(float share)
    {
        bool isRunning = share > 0;
        if (isRunning != SceneObject.ActiveSelf)
        {
            SceneObject.SetActive(isRunning);
            if (!isRunning) return;
            RTF_Body.LocalScale = Vector3.Zero;
            RTF_Body.ScaleTo(1, 0.3).Ease(EEase.OutBack);
        }

        IMG_Left.Amount = share;
        if (share is > 0 and < EndShare)
            RTF_Body.LocalScale = new Vector3(1 + (Beat * MathF.Sin((float)(Host.Clock.Time * BeatSpeed % MathF.Tau))));
    }
}
