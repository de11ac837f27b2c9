namespace Ostrel.Statics;

/// <summary>How a look becomes available in its shop.</summary>
public enum ESkinUnlockType
{
    Unknown = 0,
    Always_unlock = 1,
    Shadow_unlock = 2,
    Event_Unlock = 3,
    MonthlyVIPSubscribe_Unlock = 4,
    Purchase_Unlock = 5,
}
