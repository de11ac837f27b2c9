/*
 * Creates scene objects that are already in place, a model with its mesh or a slanted camera aimed
 * at a point, and returns them so that the calling scene can go on to add shadows, layers or a
 * target texture.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;

namespace Gallery.World;

/// <summary>Short ways to put things into a scene.</summary>
internal static class Show
{
    private const float CameraDistance = 200;

    public static SceneObject Model(Mesh mesh, Vector3 position, Quaternion rotation, float scale)
    {
        var shown = new SceneObject(mesh.Name);
        shown.Transform.SetPlace(position, rotation);
        shown.Transform.LocalScale = new Vector3(scale);
        shown.Add<Model>().Mesh = mesh;
        return shown;
    }

    /// <summary>The game's usual camera: from above, pitched by 45 degrees.</summary>
    public static Camera Camera(Vector3 target, float size)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Transform.Rotation = Space.FromEuler(45, 0, 0);
        // Needs the rotation set before it, since Forward follows from that. A target at the
        // origin puts the camera about 141 up and 141 back.
        camera.Transform.Position = target - camera.Transform.Forward * CameraDistance;
        camera.OrthographicSize = size;
        return camera;
    }
}
