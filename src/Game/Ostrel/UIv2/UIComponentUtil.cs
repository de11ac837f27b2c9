/*
 * Leads lookups from a transform, an object or a component to one path search on a Transform.
 * TransformOf turns an owner that is gone into null, so the check and the log in FindChild serve
 * the other overloads too.
 */
using Engine;

namespace Ostrel.UIv2;

/// <summary>Finds elements of a view by a path of names such as "Panel/Title".</summary>
public static class UIComponentUtil
{
    public static Transform? FindChild(Transform? self, string path)
    {
        if (!self.IsGone()) return self.Find(path);
        Host.Current.Log.Error("[UIv2.UIComponentUtil.FindChild] self 파라메터가 null 입니다.");
        return null;
    }

    public static Transform? FindChild(SceneObject? self, string path) => FindChild(TransformOf(self), path);

    public static Transform? FindChild(Component? self, string path) => FindChild(TransformOf(self), path);

    public static T? FindComponent<T>(Transform? self, string path)
        where T : class
    {
        // A missing child is logged below; a child without a T is not. With self gone, both errors
        // appear, first that of FindChild.
        if (FindChild(self, path) is { } child) return child.Get<T>();
        Host.Current.Log.Error($"[UIv2.UIComponentUtil.FindComponent<{typeof(T).Name}>] 오브젝트를 찾지 못했습니다. path: {path}");
        return null;
    }

    public static T? FindComponent<T>(SceneObject? self, string path)
        where T : class => FindComponent<T>(TransformOf(self), path);

    public static T? FindComponent<T>(Component? self, string path)
        where T : class => FindComponent<T>(TransformOf(self), path);

    /// <summary>
    /// Checks before it reads Transform, which a gone object can't give.
    /// </summary>
    private static Transform? TransformOf(SceneObject? self) => self.IsGone() ? null : self.Transform;

    private static Transform? TransformOf(Component? self) => self.IsGone() ? null : self.Transform;
}
