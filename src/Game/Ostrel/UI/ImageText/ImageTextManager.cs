using Engine;
using Ostrel.Util;

namespace Ostrel.UI;

/// <summary>The images that all printers of numbers share.</summary>
public sealed class ImageTextManager : SingletonBase<ImageTextManager>
{
    public ImageTextManager()
    {
        var root = new SceneObject("ImageTextPools");
        root.KeepAcrossScenes();
        Pools = new ImageTextPools(root.Transform);
    }

    public ImageTextPools Pools { get; }

    /// <summary>Gives back the memory of all images. The next number makes its own anew.</summary>
    public void Release() => Pools.Release();
}
