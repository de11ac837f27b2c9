/*
 * Times the steps of a frame of a running match and reports what the game, the engine and the
 * whole frame cost. Print warms one arena up and takes three series from it: with feeding, with
 * mouths shut and with shots in the air. Measure drives the host by hand, step after step, and
 * sorts the costs into the parts of a Frame. The series share the arena, and nothing here opens
 * the mouths again, so the feeding series has to come first.
 */
using Desktop;
using Raylib_cs;

namespace Benchmarks;

/// <summary>What a frame of a full arena costs in the real game, from the clocks to the graphics driver.</summary>
internal static class ArenaFrames
{
    private const int Height = 960;
    private const int WarmUp = 3000;
    private const int Rounds = 20;
    private const int FramesPerRound = 60;
    private const int FramesPerVolley = 20; // then the first of them have left the picture

    public static void Print()
    {
        NativeWindow.Open(64, 64, "Benchmarks", ConfigFlags.HiddenWindow);
        using var arena = new FullArena();
        using var painter = new FramePainter();
        arena.Fill();
        Measure(arena, painter, WarmUp);
        var eating = new List<Frame>();
        for (int i = 0; i < Rounds; i++)
        {
            // Refilling happens between the rounds, outside what is timed: 20 rounds of 60 frames
            // give 1200 samples without its cost.
            arena.Fill();
            eating.AddRange(Measure(arena, painter, FramesPerRound));
        }

        Console.WriteLine($"a running match: {arena.Contents}");
        arena.ShutMouths();
        // Until the last bite is swallowed.
        Measure(arena, painter, FramesPerRound);
        var fasting = Measure(arena, painter, Rounds * FramesPerRound);

        var shooting = new List<Frame>();
        for (int i = 0; i < Rounds; i++)
        {
            arena.Shoot();
            shooting.AddRange(Measure(arena, painter, FramesPerVolley));
        }

        // Game, Engine and Whole each get a median of their own, so the printed parts need not add
        // up to the printed whole.
        Report.Show("snakes and items (1.6 at most)", Measurement.Usual([.. eating.Select(static frame => frame.Game)]));
        Report.Show("  while nobody eats (0 bytes)", Measurement.Usual([.. fasting.Select(static frame => frame.Game)]));
        Report.Show("  while 40 shots fly (0 bytes)", Measurement.Usual([.. shooting.Select(static frame => frame.Game)]));
        Report.Show("the engine (4 at most)", Measurement.Usual([.. eating.Select(static frame => frame.Engine)]));
        Report.Show("the whole frame, drawn too (8 at most)", Measurement.Usual([.. eating.Select(static frame => frame.Whole)]));
        Report.Show("  the longest of them", "F4", eating.Max(static frame => frame.Whole.Milliseconds));
    }

    private static List<Frame> Measure(FullArena arena, FramePainter painter, int count)
    {
        var host = arena.Host;
        Action sense = () => host.Sense(1 / 60.0), think = host.Think, animate = host.Animate;
        Action follow = host.Follow, show = host.Show;
        Action draw = () =>
        {
            painter.Prepare(host.DrawList, Height);
            painter.Show(host.DrawList, new Rectangle(0, 0, Height * Engine.Drawing.Screen.Aspect, Height), Height);
        };
        var frames = new List<Frame>(count);
        for (int i = 0; i < count; i++)
        {
            // Tuples are evaluated from left to right, so these two lines also fix the order of
            // the steps: sense, think, animate, follow, show, draw.
            var (sensing, thinking, animating) = (Measurement.Once(sense), Measurement.Once(think), Measurement.Once(animate));
            var (following, showing, drawing) = (Measurement.Once(follow), Measurement.Once(show), Measurement.Once(draw));
            frames.Add(new Frame(thinking + following, sensing + animating + showing, drawing));
        }

        return frames;
    }

    private readonly record struct Frame(Measurement Game, Measurement Engine, Measurement Drawing)
    {
        public Measurement Whole => Game + Engine + Drawing;
    }
}
