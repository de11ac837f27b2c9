namespace Coilrun.SessionEvent.Piggybank;

public sealed partial class PiggybankModel
{
    public enum ERewardGrade
    {
        Bronze = 0,
        Silver = 1,
        Gold = 2,
    }
}
