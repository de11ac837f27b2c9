namespace Engine.Device;

/// <summary>The computer under the game, as far as the game may use it.</summary>
public interface IMachine
{
    ELanguage Language { get; }

    string Model { get; }

    string OperatingSystem { get; }

    /// <summary>In megabytes.</summary>
    int Memory { get; }

    /// <summary>In megahertz; 0 when nobody can tell.</summary>
    int ProcessorFrequency { get; }

    /// <summary>In megabytes; 0 when nobody can tell.</summary>
    int GraphicsMemory { get; }

    /// <summary>How fine the screen is.</summary>
    int DotsPerInch { get; }

    string Clipboard { get; set; }

    /// <summary>
    /// Hands an address to the program that opens it. Only the device calls it, with addresses that it checked.
    /// </summary>
    void Open(Uri address);
}
