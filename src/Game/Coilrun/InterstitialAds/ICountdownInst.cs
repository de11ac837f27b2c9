namespace Coilrun.InterstitialAds;

/// <summary>What can be read of a countdown.</summary>
public interface ICountdownInst
{
    /// <summary>Whole seconds left.</summary>
    int Countdown { get; }

    CountdownInst.EState CurState { get; }
}
