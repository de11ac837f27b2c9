namespace Coilrun.SessionEvent.Piggybank;

public sealed partial class PiggybankModel
{
    /// <summary>The numbers stand in saved games.</summary>
    public enum EStateType
    {
        ReadyToStart = 1,
        Collecting = 2,

        /// <summary>Full: its piggies can be broken.</summary>
        PurchaseTime = 3,

        /// <summary>Begins with a last offer for whoever missed some.</summary>
        BreakTime = 4,

        /// <summary>No round is left.</summary>
        Completed = 5,
    }
}
