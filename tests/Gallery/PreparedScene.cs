/*
 * Builds a still scene in a fresh host so that it can be photographed. Open creates the host,
 * passes its error messages to standard error, starts the shared services for texts, fonts and
 * feedback, and leaves the contents to TryFill. TryFill picks a builder by the first word and
 * reads up to three further words as its arguments. When no case fits, the host is disposed and
 * the caller gets null; otherwise the host is stepped once and handed over, and the caller
 * disposes it.
 */
using System.Globalization;
using Coilrun.Util;
using Engine;
using Engine.Device;
using Engine.Particles;
using Gallery.Motion;
using Gallery.World;
using Ostrel.Localize;
using Ostrel.Statics;

namespace Gallery;

/// <summary>Things put up only to be seen, without the game around them.</summary>
internal static class PreparedScene
{
    /// <summary>
    /// Taken when the scene names no skins. Split doesn't trim, so a space after a comma would
    /// become part of the next name.
    /// </summary>
    private const string ManySkins = "Coral,Bee,Bunny,Dragon,King,Turtle,Tiger,Shark,Unicorn,Berry,Ninja,Blip";

    private const string ManyFaces = "Coral,Midas,Dragon,Shark,Unicorn";

    /// <param name="words">The kind of scene, then what it shows.</param>
    /// <param name="machine">The device that it runs on.</param>
    /// <returns>None for a kind that there isn't.</returns>
    public static Host? Open(string[] words, IMachine machine)
    {
        var host = new Host(new HostOptions { FailuresStop = true, Machine = machine });
        host.Log.Written += (kind, text) =>
        {
            if (kind == ELogKind.Error) Console.Error.WriteLine(text);
        };
        // The shared services start after the host exists and before TryFill, so that the objects
        // of a scene find them ready.
        Helper.Init(new Parser());
        Helper.LoadFromResources();
        FontManager.Instance.Init();
        SensoryFeedbackManager.Instance.Init();
        // Missing words arrive as null, not as an error: "view:Shop" gives the subject "Shop" and
        // null for the other two.
        if (!TryFill(host, words[0], words.ElementAtOrDefault(1), words.ElementAtOrDefault(2), words.ElementAtOrDefault(3)))
        {
            host.Dispose();
            return null;
        }

        // One frame passes here even for scenes that have already run for a while, such as a
        // preview.
        host.Step(1 / 60.0);
        return host;
    }

    private static bool TryFill(Host host, string kind, string? subject, string? more, string? last)
    {
        var world = new WorldScenes(host, host.Models);
        switch (kind)
        {
            case "match":
                world.Match(subject ?? "Grassland");
                return true;
            case "far":
                world.Far(subject ?? "Grassland");
                return true;
            case "snakes":
                world.Snakes((subject ?? ManySkins).Split(','));
                return true;
            case "faces":
                // The skins come before the size in the scene, so "faces:Bee,King:30" shows two
                // skins at 30. To change only the size, the skins must be written too.
                world.Faces(float.Parse(more ?? "20", CultureInfo.InvariantCulture), (subject ?? ManyFaces).Split(','));
                return true;
            case "cameras":
                CameraScene.Open(host.Models);
                return true;
            case "obstacles":
                ObstacleScene.Open(host, subject ?? "Grass", more);
                return true;
            // A case with a guard falls through to the default when a word it needs is missing, so
            // "models" alone is reported like an unknown kind.
            case "models" when subject is not null:
                world.Models(subject.Split(','));
                return true;
            case "view" when subject is not null:
                ObjectScene.Open(host, subject, more);
                return true;
            case "preview" when subject is not null && more is not null:
                PreviewScene.Open(host, subject, int.Parse(more, CultureInfo.InvariantCulture), double.Parse(last ?? "1", CultureInfo.InvariantCulture));
                return true;
            case "icons":
                PictureSheet.ShowIcons(host, subject ?? "");
                return true;
            case "skins":
                PictureSheet.ShowSkins();
                return true;
            case "twins":
                PictureSheet.ShowTwins(int.Parse(subject ?? "10", CultureInfo.InvariantCulture));
                return true;
            case "crowd":
                world.Crowd(subject ?? "Grassland");
                return true;
            case "grades":
                GradeSheet.Open(host.Models, subject?.Split(',') ?? []);
                return true;
            case "feed":
                world.Feed(subject ?? "Grassland");
                return true;
            case "thumbnails":
                PictureSheet.ShowThumbnails();
                return true;
            case "card" when subject is not null && more is not null:
                // Only the exact word "unasked" turns the reward off; any other fourth word, or
                // none, leaves it on.
                CardScene.Open(host, subject, double.Parse(more, CultureInfo.InvariantCulture), isRewarded: last != "unasked");
                return true;
            // The guard also looks the recipe up, so a path without one ends in the default case.
            case "effect" when subject is not null && host.Content.Get<ParticleRecipe>(subject) is { } recipe:
                EffectScene.Open(host, recipe, more is null ? 1 : float.Parse(more, CultureInfo.InvariantCulture));
                return true;
            case "clip" when subject is not null && more is not null:
                ClipScene.Open(host, host.Models, subject, more);
                return true;
            default:
                return false;
        }
    }
}
