using Engine;
using Ostrel.Util;

namespace Coilrun.Optimize;

/// <summary>Lets weak computers draw coarser pictures, which take less of their memory.</summary>
public static class UIAtlasManager
{
    private const string PATH_SETTINGS = "UIAtlasQualitySettings_AOS";

    private static readonly LogClassPrinter Printer = new("UIAtlasManager", "#08a4a7");

    /// <summary>Chooses for the whole run.</summary>
    public static void ApplyAtlas()
    {
        var host = Host.Current;
        var device = host.Device;
        host.Pictures.Detail = 1;
        if (host.Content.Get<UIAtlasQualitySettings>(PATH_SETTINGS)?.GetBestMatching(
                device.ProcessorFrequency, device.Memory, device.GraphicsMemory) is not { } level)
        {
            Printer.Error("ApplyAtlas", "적절한 아틀라스를 찾을 수 없습니다.");
            return;
        }

        host.Pictures.Detail = MathF.Pow(0.5f, level.MipmapLimit);
        Printer.Log(
            "ApplyAtlas",
            $"CPU: {device.ProcessorFrequency} / RAM: {device.Memory} / VRAM: {device.GraphicsMemory} / Level: {level.Level}");
    }
}
