/*
 * Sets the layer of an object and its descendants; the other overloads lead to the one that takes
 * an object and a number, where a gone target is logged instead of used.
 */
using Engine;

namespace Ostrel.Util;

public static class HierarchyExtensions
{
    /// <summary>Puts an object and everything below it, active or not, on a layer.</summary>
    public static void SetLayerWithChildren(this Component? component, int layer) =>
        (component.IsGone() ? null : component.SceneObject).SetLayerWithChildren(layer);

    public static void SetLayerWithChildren(this SceneObject? target, int layer)
    {
        if (target.IsGone()) Host.Current.Log.Error("[SetLayerWithChildren] This object is null !");
        else ObjectUtil.ChangeLayerWithAllChilds(target, layer);
    }

    public static void SetLayerWithChildren(this Component? component, string layer) =>
        (component.IsGone() ? null : component.SceneObject).SetLayerWithChildren(layer);

    public static void SetLayerWithChildren(this SceneObject? target, string layer)
    {
        // The name is looked up first, so an unknown name logs only that error, even if the target
        // is gone too.
        int number = Host.Current.Contacts.Layers.Find(layer);
        if (number < 0) Host.Current.Log.Error($"[SetLayerWithChildren] No layer has the name {layer}");
        else target.SetLayerWithChildren(number);
    }
}
