/*
 * Plays the way from the lobby into the skin shop in a hidden window and times every frame from
 * the step to the painting. Print lets the lobby settle, opens the shop, draws until no prints are
 * left, and then scrolls the list from top to end. The order matters, as the scrolling frames also
 * supply the usual cost that is taken off the longest ones.
 */
using System.Diagnostics;
using Coilrun.Lobby;
using Coilrun.SkinShop;
using Desktop;
using Engine;
using Engine.Drawing;
using Ostrel.Statics;
using Players;
using Raylib_cs;

namespace Benchmarks;

/// <summary>How smoothly the skin shop opens from the lobby and scrolls for the first time, while its pictures are being drawn.</summary>
internal static class SkinPage
{
    private const int Height = 960;
    private const int ScrollFrames = 120;
    private const int LobbyFrames = 300;

    public static void Print()
    {
        NativeWindow.Open(64, 64, "Benchmarks", ConfigFlags.HiddenWindow);
        using var run = new GameRun(isDrawn: true);
        var host = run.Host;
        using var painter = new FramePainter();
        host.Pictures.Scale = (float)Height / Screen.Height;
        GameRun.EnterLobbyAfter(matches: 1);
        // These times are thrown away; the 300 frames only let the lobby settle.
        for (int i = 0; i < LobbyFrames; i++) Draw(host, painter);

        // The first figure covers the menu change and the frame after it, and is not among the
        // opening frames.
        long start = Stopwatch.GetTimestamp();
        LobbyManager.Instance.SetMenu(ELobbyButtonType.CustomShop);
        Draw(host, painter);
        double first = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        var opening = new List<double>();
        // At least one frame is drawn, so the list is never empty when its maximum is taken.
        do opening.Add(Draw(host, painter));
        while (host.DrawList.Prints.Count > 0);
        var list = host.FindAll<SkinItemList>()[0].List.View;
        var scrolling = new List<double>();
        for (int i = 0; i < ScrollFrames; i++)
        {
            // Goes from 1 - 1/120, about 0.992, to exactly 0 in the last frame.
            list.Position = 1 - ((i + 1f) / ScrollFrames);
            scrolling.Add(Draw(host, painter));
        }

        // Without a graphics card the arena and the snake above the list take most of each frame.
        double usual = scrolling.Order().ElementAt(ScrollFrames / 2);
        Report.Show($"opening the shop with {SkinShopManager.Instance.SkinShopDataList.Count} skins (300 at most)", "F1", first);
        Report.Show("  frames until all in view are drawn", "F0", opening.Count);
        Report.Show("  a usual frame there", "F1", usual);
        // What is left is the extra cost of the worst frame: 50 at the longest and 40 usually
        // would print 10.
        Report.Show("  opening: longest, above it (16 at most)", "F1", opening.Max() - usual);
        Report.Show("  scrolling: the same (16 at most)", "F1", scrolling.Max() - usual);
    }

    private static double Draw(Host host, FramePainter painter)
    {
        long start = Stopwatch.GetTimestamp();
        host.Step(1 / 60.0);
        painter.Prepare(host.DrawList, Height);
        painter.Show(host.DrawList, new Rectangle(0, 0, Height * Screen.Aspect, Height), Height);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
