/*
 * Turns an offer into pointer input: lists and sliders are dragged, text fields typed into, other
 * widgets tapped. Tap and Drag run the game between pointer events, so it can react in between.
 * Random choices draw on the chance passed in, so another draw or order changes the rest of a
 * seeded run.
 */
using System.Numerics;
using Engine;
using Engine.Drawing;
using Engine.UI;
using Players;

namespace Soak.Visits;

/// <summary>Uses what a player found on the screen, each thing in its own way.</summary>
internal sealed class Hand(Chance chance)
{
    private const float HastyShare = 0.15f;

    /// <summary>
    /// Covers several scripts, markup, a format placeholder, surrogate pairs, a long name, a lone
    /// space, and a quote with a backslash.
    /// </summary>
    private static readonly string[] Names =
        ["Ada", "김민수", "Жанна", "山田花子", "<b>Bo</b>", "{0}", "🐍🐍🐍", "Maximilian-Alexander der Große von und zu", " ", "a\"b\\c"];

    public void Use(GameRun run, Offer offer)
    {
        switch (offer.Widget)
        {
            case ScrollView list:
                Drag(run, offer.Place, list.IsHorizontal);
                break;
            case Slider:
                Drag(run, offer.Place, isSideways: true);
                break;
            case InputField:
                Tap(run, offer.Place);
                run.Host.Front.Pointer.Type(Names[chance.Range(0, Names.Length)]);
                if (chance.Value < 0.5f) run.Host.Front.Pointer.Press(EKey.Enter);
                break;
            default:
                Tap(run, offer.Place);
                // Whoever is in a hurry presses again before he sees what comes.
                if (chance.Value < HastyShare) Tap(run, offer.Place);
                break;
        }
    }

    private static void Tap(GameRun run, Vector2 place)
    {
        // Kept for both events: Front may change while the game runs, and the release belongs to
        // the pointer that was pressed.
        var pointer = run.Host.Front.Pointer;
        pointer.Press(place);
        run.Run(0.05);
        pointer.Release(place);
        run.Run(0.05);
    }

    private void Drag(GameRun run, Vector2 start, bool isSideways)
    {
        const int Steps = 10;
        var room = new Vector2(Screen.Width, Screen.Height);
        var to = isSideways ? start with { X = chance.Range(0, room.X) } : start with { Y = chance.Range(0, room.Y) };
        var pointer = run.Host.Front.Pointer;
        pointer.Press(start);
        for (int step = 1; step <= Steps; step++)
        {
            run.Run(0.02);
            // Step 1 goes a tenth of the way, step 10 reaches the target after 0.2 s.
            pointer.Move(Vector2.Lerp(start, to, step / (float)Steps));
        }

        pointer.Release(to);
        run.Run(0.1);
    }
}
