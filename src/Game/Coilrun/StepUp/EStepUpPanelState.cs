namespace Coilrun.StepUp;

/// <summary>How far the player is with a gift.</summary>
public enum EStepUpPanelState
{
    Unknown = 0,

    /// <summary>Others come first.</summary>
    Lock = 1,

    /// <summary>He can take it now.</summary>
    Ready = 2,

    Completed = 3,
}
