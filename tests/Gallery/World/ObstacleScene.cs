/*
 * Shows obstacles on a ground of the game, either one named layout or one of each base template
 * with a snake in front. Open initialises both managers, creates the ground, looks up the concept
 * that belongs to its type and then branches on whether a layout was given. Each branch sets its
 * own camera and puts its obstacles under the ground's transform. At the end the host runs for
 * half a second with everything in place.
 */
using System.Numerics;
using Coilrun.Field;
using Coilrun.Snake;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Gallery.World;

/// <summary>Obstacles on the ground of a stage, as they look there.</summary>
internal static class ObstacleScene
{
    private const string Groups = "Field/Obstacle/Group/";
    private const string Kinds = "Field/Obstacle/Base";

    /// <param name="host">Where they are shown.</param>
    /// <param name="groundName">The ground on which they stand.</param>
    /// <param name="layout">A whole layout, or one of each kind.</param>
    public static void Open(Host host, string groundName, string? layout)
    {
        FieldGroundManager.Instance.Init();
        ObstacleManager.Instance.Init();
        // A name outside the enum already throws here; the exception below is for a type that
        // yields no ground.
        var type = Enum.Parse<EFieldGroundType>(groundName);
        var ground = FieldGroundManager.Instance.CreateFieldGround(type, null) ?? throw new ArgumentException($"There is no ground {groundName}");
        var concept = ObstacleConceptData.GetData(type)!.ObstacleConcept;
        if (layout is null) ShowKinds(host, concept, ground);
        else ShowLayout(host, concept, ground, layout);
        host.Run(0.5);
    }

    private static void ShowLayout(Host host, EObstacleConcept concept, FieldGround ground, string layout)
    {
        Show.Camera(Vector3.Zero, 215);
        if (host.Content.Get<ObstacleGroup>(Groups + layout) is not { } group) throw new ArgumentException($"There is no layout {layout}");
        var made = ObstacleManager.Instance.CreateObstacleGroup(
            group, concept, static () => false, static () => new Vector3(4), ground.Transform);
        // The finished group itself tells through MayCover which scenery is in its way, so
        // clearing can only follow its creation.
        if (made is not null) ground.Scenery?.Get<FieldScenery>()?.Clear(made.MayCover);
    }

    private static void ShowKinds(Host host, EObstacleConcept concept, FieldGround ground)
    {
        Show.Camera(Vector3.Zero, 62);
        // Nothing small may stand where they are put.
        ground.Scenery?.SetActive(false);
        var (x, z, deepest) = (-32f, 76f, 0f);
        // Going by depth puts templates of similar depth into the same row, which wastes little
        // ground.
        foreach (var template in host.Content.GetAll<ObstacleBase>(Kinds).OrderBy(one => one.Size.Y))
        {
            var size = template.Size * ObstacleBase.BASE_UNIT_LENGTH;
            // Starts a new row when the next one would reach past x 34. At x 26 a width of 10 ends
            // at 36, so x returns to -32, and with a deepest of 12 z goes from 76 to 56.
            if (x + size.X > 34) (x, z, deepest) = (-32, z - deepest - 8, 0);
            // x and z hold the left and far edges, while the place is the middle: a size of 10 by
            // 4 at -32, 76 goes to -27, 74.
            var place = new Vector3(x + (size.X / 2), 0, z - (size.Y / 2));
            // A template that gives no obstacle leaves no gap, because x moves on only further
            // down.
            if (ObjectUtil.Instantiate(template, ground.Transform, place) is not { } obstacle) continue;
            obstacle.Wear(concept);
            obstacle.Init(static () => false, static () => new Vector3(2));
            x += size.X + 6;
            deepest = MathF.Max(deepest, size.Y);
        }

        SnakeFigure.Place(new Skin(host.Models, "Coral"), 1.4f, 9, 0, EMood.Calm, 30, -20, 26, -34, 30, -48);
    }
}
