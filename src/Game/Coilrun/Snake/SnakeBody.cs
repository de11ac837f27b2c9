using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>Every part behind the head, the tail included. The body pool owns it.</summary>
public sealed class SnakeBody : SnakePart, IPoolObject
{
    public override EPartType Type => EPartType.Body;

    public IPoolBase? OwnPool { get; set; }

    public override void SetMesh(Mesh? mesh)
    {
        if (Model is not null && mesh is not null) Model.Mesh = mesh;
    }

    public void OnGenerate()
    {
    }

    public void OnGet()
    {
        RemoveAccessory();
        SceneObject.SetActive(true);
    }

    public void OnReturn()
    {
        RemoveAccessory();
        HideFreeze();
        SceneObject.SetActive(false);
    }

    public void OnTerminate()
    {
    }
}
