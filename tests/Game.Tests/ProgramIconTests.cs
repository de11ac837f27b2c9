/*
 * Reads each picture out of the icon file and compares it with the window's icon drawn at the same
 * width, so that a changed icon can't leave the file behind unnoticed.
 */
using Engine.Overlay;
using SkiaSharp;

namespace Game.Tests;

/// <summary>Windows shows the icon of the file beside the one of the window.</summary>
public sealed class ProgramIconTests
{
    private const double Alike = 4; // of 255; other machines round otherwise

    [Fact]
    public void The_program_has_the_icon_of_its_window()
    {
        using var host = TestHost.Start();
        var picture = host.Content.Get<Picture>("Icons/snake")!;
        byte[] icon = File.ReadAllBytes(Path.Combine(host.Content.Folder, "..", "src", "Desktop", "coilrun.ico"));
        int count = BitConverter.ToInt16(icon, 4);
        Assert.True(count > 0);
        for (int i = 0; i < count; i++)
        {
            // The header takes 6 bytes, with the count at byte 4, and each entry 16. An entry has
            // the length of its picture at byte 8 and its offset at byte 12.
            var entry = icon.AsSpan(6 + (16 * i), 16);
            using var kept = SKBitmap.Decode(icon.AsSpan(BitConverter.ToInt32(entry[12..]), BitConverter.ToInt32(entry[8..])));
            using var drawn = SKBitmap.Decode(picture.ToPng(kept.Width));
            // The width has a single byte, so 256 is written as 0; the cast turns it into 0 as
            // well.
            Assert.Equal(entry[0], (byte)kept.Width);
            double difference = kept.Bytes.Zip(drawn.Bytes, static (one, other) => Math.Abs(one - other)).Average();
            Assert.True(difference < Alike, "Icons/snake has changed: make the icon anew by Gallery program-icon src/Desktop/coilrun.ico");
        }
    }
}
