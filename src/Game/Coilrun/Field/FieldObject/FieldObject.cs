using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>A small marker that snakes carry.</summary>
public class FieldObject : BehaviourBase, IPoolObject
{
    /// <summary>Set by the template.</summary>
    public EFieldObjectType Type { get; set; }

    public IPoolBase? OwnPool { get; set; }

    public void OnGenerate()
    {
    }

    public void OnGet() => SceneObject.SetActive(true);

    public void OnReturn() => SceneObject.SetActive(false);

    public void OnTerminate()
    {
    }
}
