namespace Ostrel.Ads;

/// <summary>Lets only so many interstitials through in a stretch of time: the one that opens it, and so many more.</summary>
public sealed class InterstitialCap
{
    /// <summary>When the present stretch began.</summary>
    public DateTime PrevTime { get; private set; }

    /// <summary>Those that asked since then, after the first.</summary>
    public int CurrentAdCounter { get; private set; }

    /// <param name="now">On the device's clock.</param>
    /// <param name="setting">Seconds and count, such as "600;4". A part that is missing counts as 0.</param>
    public bool TryPass(DateTime now, string setting)
    {
        string[] parts = setting.Split(';');
        int window = NumberAt(parts, 0), most = NumberAt(parts, 1);
        if ((now - PrevTime).TotalSeconds > window)
        {
            (PrevTime, CurrentAdCounter) = (now, 0);
            return true;
        }

        return CurrentAdCounter++ < most;
    }

    private static int NumberAt(string[] parts, int index) =>
        index < parts.Length && int.TryParse(parts[index], out int number) ? number : 0;
}
