using System.Numerics;
using Engine;
using Engine.UI;

namespace Ostrel.Util;

/// <summary>
/// Makes scene objects from templates. The copy stands at its parent unless told otherwise, whatever place its template has:
/// position, scale and rotation are always relative to the parent.
/// </summary>
public static class ObjectUtil
{
    public static SceneObject? Instantiate(
        SceneObject? template, Transform? parent, Vector3 pos = default, Vector3? scale = null, Quaternion? rot = null)
    {
        if (template.IsGone())
        {
            LogError("프리팹을 찾을 수 없습니다.");
            return null;
        }

        // It wakes at the top level, before it has its place: that is what components rely on that remember how they were made.
        var copy = template.Copy();
        if (copy.IsGone())
        {
            LogError("오브젝트 생성에 실패했습니다.");
            return null;
        }

        var place = copy.Transform;
        if (parent is not null) place.SetParent(parent, keepWorldPlace: false);
        // A canvas of its own lies over the whole screen, wherever it hangs.
        if (place is RectTransform && parent is not RectTransform) return copy;
        place.LocalPosition = pos;
        place.LocalScale = scale ?? Vector3.One;
        place.LocalRotation = rot ?? Quaternion.Identity;
        return copy;
    }

    /// <summary>The new object's component of a type. Without one the copy stays in the scene.</summary>
    public static T? Instantiate<T>(
        SceneObject? template, Transform? parent, Vector3 pos = default, Vector3? scale = null, Quaternion? rot = null)
        where T : class
    {
        var copy = Instantiate(template, parent, pos, scale, rot);
        if (copy is null)
        {
            LogError($"오브젝트 생성에 실패했습니다. type: {typeof(T).FullName}");
            return null;
        }

        var component = copy.Get<T>();
        if (component is null) LogError($"해당 컴포넌트를 찾을 수 없습니다. type: {typeof(T).FullName}");
        return component;
    }

    public static T? Instantiate<T>(
        T? template, Transform? parent, Vector3 pos = default, Vector3? scale = null, Quaternion? rot = null)
        where T : Component => Instantiate<T>(template.IsGone() ? null : template.SceneObject, parent, pos, scale, rot);

    /// <summary>How every view and scene manager comes into being. Silent when there is no template at the path.</summary>
    public static T? LoadAndInstantiate<T>(
        string path, Transform? parent, Vector3 pos = default, Vector3? scale = null, Quaternion? rot = null)
        where T : class =>
        Host.Current.Content.Get<SceneObject>(path) is { } template ? Instantiate<T>(template, parent, pos, scale, rot) : null;

    /// <summary>Opens a view. Without its template that is logged, and whoever waits for the view is called at once.</summary>
    /// <param name="path">The path of the template.</param>
    /// <param name="parent">With which it goes; without one it stands alone.</param>
    /// <param name="missing">The callback that was promised, when the view can't give it.</param>
    public static T? OpenView<T>(string path, Transform? parent = null, Action? missing = null)
        where T : class
    {
        var view = LoadAndInstantiate<T>(path, parent);
        if (view is not null) return view;
        Host.Current.Log.Error($"{path}에 프리팹이 없습니다.");
        missing?.Invoke();
        return null;
    }

    public static T? LoadAndInstantiate<T>(
        int key, Transform? parent, Vector3 pos = default, Vector3? scale = null, Quaternion? rot = null)
        where T : Component => Instantiate(PrefabLoader.Instance.GetPrefab<T>(key), parent, pos, scale, rot);

    /// <summary>Destroys the whole object of a component, if both still exist.</summary>
    public static void SafeDestroy<T>(T? component)
        where T : Component
    {
        if (!component.IsGone()) component.SceneObject.Destroy();
    }

    public static void ChangeLayerWithAllChilds(SceneObject? target, int layer)
    {
        if (target.IsGone()) return;
        target.Layer = layer;
        foreach (var child in target.Transform.Children) ChangeLayerWithAllChilds(child.SceneObject, layer);
    }

    private static void LogError(string text) => Host.Current.Log.Error($"[ObjectUtil.Instantiate] {text}");
}
