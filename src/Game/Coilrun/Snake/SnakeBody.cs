using System.Numerics;
using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Snake;

/// <summary>Every part behind the head, the tail included. The body pool owns it.</summary>
public sealed class SnakeBody : SnakePart, IPoolObject
{
    public override EPartType Type => EPartType.Body;

    public IPoolBase? OwnPool { get; set; }

    public override Transform Carrier => Model?.Transform ?? Transform;

    public override void SetMesh(Mesh? mesh)
    {
        if (Model is not null && mesh is not null) Model.Mesh = mesh;
    }

    /// <summary>Shows it beside the place where it stands, and where others touch it.</summary>
    public void ShowAt(Vector3 place, Quaternion rotation) => Carrier.SetPlace(place, rotation);

    /// <summary>Shows it where it stands.</summary>
    public void ShowInPlace()
    {
        Carrier.LocalPosition = Vector3.Zero;
        Carrier.LocalRotation = Quaternion.Identity;
    }

    public void OnGenerate()
    {
    }

    public void OnGet()
    {
        RemoveAccessory();
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(true);
    }

    public void OnReturn()
    {
        RemoveAccessory();
        HideFreeze();
        ShowInPlace();
        SceneObject.SetActive(false);
    }

    public void OnTerminate()
    {
    }
}
