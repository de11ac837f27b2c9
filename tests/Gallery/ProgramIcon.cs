using Desktop;
using Engine;
using Engine.Overlay;

namespace Gallery;

/// <summary>Writes the picture of the window as the file from which Windows takes the icon of the program.</summary>
internal static class ProgramIcon
{
    private const int LargestSide = 256; // which only file managers show, in pixels
    private const int HeadLength = 6; // bytes, as the next one
    private const int EntryLength = 16;
    private const short Icon = 1;
    private const short Planes = 1;
    private const short BitsPerPixel = 32;

    public static void Save(string path)
    {
        using var host = new Host(new HostOptions());
        var picture = host.Content.Get<Picture>(Window.Icon) ?? throw new FileNotFoundException($"There is no picture {Window.Icon}");
        int[] sides = [.. Window.IconSides, LargestSide];
        byte[][] images = Array.ConvertAll(sides, picture.ToPng);
        using var file = new BinaryWriter(File.Create(path));
        file.Write((short)0);
        file.Write(Icon);
        file.Write((short)sides.Length);
        int start = HeadLength + (EntryLength * sides.Length);
        foreach (var (side, image) in sides.Zip(images))
        {
            // The largest side doesn't fit a byte, and is written as none.
            file.Write((byte)side);
            file.Write((byte)side);
            file.Write((short)0);
            file.Write(Planes);
            file.Write(BitsPerPixel);
            file.Write(image.Length);
            file.Write(start);
            start += image.Length;
        }

        foreach (byte[] image in images) file.Write(image);
    }
}
