namespace Ostrel.Ads;

/// <summary>Lets only so many interstitials through in a stretch of time: the one that opens it, and so many more.</summary>
public sealed class InterstitialCap
{
    /// <summary>When the present stretch began.</summary>
    public DateTime PrevTime { get; private set; }

    /// <summary>How many interstitials asked in this stretch, without the first.</summary>
    public int CurrentAdCounter { get; private set; }

    /// <param name="now">On the device's clock.</param>
    /// <param name="setting">Seconds and count, such as "600;4". A part that is missing counts as 0.</param>
    public bool TryPass(DateTime now, string setting)
    {
        bool hasRoom = HasRoom(now, setting);
        if (IsOver(now, setting)) (PrevTime, CurrentAdCounter) = (now, 0);
        else CurrentAdCounter++;
        return hasRoom;
    }

    /// <summary>Whether one could pass now.</summary>
    public bool HasRoom(DateTime now, string setting) => IsOver(now, setting) || CurrentAdCounter < NumberAt(setting, 1);

    private bool IsOver(DateTime now, string setting) => (now - PrevTime).TotalSeconds > NumberAt(setting, 0);

    private static int NumberAt(string setting, int index) => int.TryParse(setting.Split(';').ElementAtOrDefault(index), out int number) ? number : 0;
}
