using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.Models;
using Engine.Motion;
using Gallery.World;

namespace Gallery.Motion;

/// <summary>A model at eight moments of a clip, from the lower left to the upper right.</summary>
internal static class ClipScene
{
    private const int Moments = 8;

    /// <param name="host">Where it is shown.</param>
    /// <param name="models">Where the model comes from.</param>
    /// <param name="path">File and clip: "Snake/Head/Eat".</param>
    /// <param name="model">What the clip moves: "Skins/Coral/Head".</param>
    public static void Open(Host host, ModelLibrary models, string path, string model)
    {
        Show.Camera(Vector3.Zero, 10);
        new SceneObject("Ground").Add<GroundPlane>();
        int slash = path.LastIndexOf('/');
        var clips = host.Content.Get<ClipFile>(path[..slash])!;
        var clip = clips.Find(path[(slash + 1)..])!;
        for (int i = Moments; i > 0; i--)
        {
            var place = new Vector3(i % 2 == 1 ? -2.6f : 2.6f, 0, ((i - 1) / 2 - 1.5f) * 6.4f - 1);
            var shown = Show.Model(models.Find(model)!, place, Space.FromEuler(0, 130, 0), 1.4f);
            shown.Add<BlobShadow>().Radius = 1.9f;
            AddEyes(models, shown);
            var animator = shown.Add<Animator>();
            animator.Clips = clips;
            animator.Play(clip.Name);
            host.Run(clip.Length / Moments);
        }
    }

    private static void AddEyes(ModelLibrary models, SceneObject shown)
    {
        foreach (var mark in shown.Get<Model>()!.Mesh!.Marks)
        {
            var eye = new SceneObject("Eye", shown.Transform);
            eye.Transform.LocalPosition = mark.Position;
            eye.Transform.LocalScale = new Vector3(mark.Size);
            eye.Add<Model>().Mesh = models.Find("Eyes/Plain");
        }
    }
}
