using Engine;

namespace Coilrun;

public static class CullingExtensions
{
    /// <summary>From now on the object's renderers are off while it is outside the camera's view box.</summary>
    public static void StartCameraCulling(this ICullable target, int frequencyPerSec) =>
        Host.Current.Get<CameraCulling>().Add(target, frequencyPerSec);

    /// <summary>Shows the object and checks it no more.</summary>
    public static void StopCameraCulling(this ICullable target)
    {
        Host.Current.Get<CameraCulling>().Remove(target);
        target.EnableRenderers(true);
        target.IsCulling = false;
    }
}
