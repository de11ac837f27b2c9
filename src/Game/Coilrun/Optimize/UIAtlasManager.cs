using Engine;
using Engine.Drawing;
using Ostrel.Util;

namespace Coilrun.Optimize;

/// <summary>Lets weak computers draw coarser pictures, which take less of their memory.</summary>
public static class UIAtlasManager
{
    private const string PATH_SETTINGS = "UIAtlasQualitySettings_AOS";

    private static readonly LogClassPrinter Printer = new("UIAtlasManager", "#08a4a7");

    /// <summary>The computer and the class to which it belongs, in one line.</summary>
    public static string Log
    {
        get
        {
            var device = Host.Current.Device;
            return $"CPU: {device.ProcessorFrequency} / RAM: {device.Memory} / VRAM: {device.GraphicsMemory}"
                + $" / DPI: {device.DotsPerInch} / Screen: {Math.Min(Screen.Width, Screen.Height)} / Level: {FindLevel()?.Level}";
        }
    }

    /// <summary>Chooses for the whole run.</summary>
    public static void ApplyAtlas()
    {
        var pictures = Host.Current.Pictures;
        pictures.Detail = 1;
        if (FindLevel() is not { } level)
        {
            Printer.Error("ApplyAtlas", "적절한 아틀라스를 찾을 수 없습니다.");
            return;
        }

        pictures.Detail = MathF.Pow(0.5f, level.MipmapLimit);
        Printer.Log("ApplyAtlas", Log);
    }

    private static QualitySetting? FindLevel()
    {
        var (content, device) = (Host.Current.Content, Host.Current.Device);
        return content.Get<UIAtlasQualitySettings>(PATH_SETTINGS)?.GetBestMatching(
            device.ProcessorFrequency, device.Memory, device.GraphicsMemory);
    }
}
