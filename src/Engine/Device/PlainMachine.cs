namespace Engine.Device;

/// <summary>Stands in where the game runs without a window: opens nothing and remembers what it was given.</summary>
public sealed class PlainMachine : IMachine
{
    public ELanguage Language { get; init; } = ELanguage.English;

    public string Model { get; init; } = "Computer";

    public string OperatingSystem { get; init; } = "None";

    public int Memory { get; init; } = 8192;

    public int ProcessorFrequency { get; init; }

    public int GraphicsMemory { get; init; }

    public int DotsPerInch { get; init; } = 96;

    public string Clipboard { get; set; } = "";

    public List<Uri> Opened { get; } = [];

    public void Open(Uri address) => Opened.Add(address);
}
