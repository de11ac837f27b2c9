using Ostrel.Util;

namespace Coilrun.FreeSkinTrial;

/// <summary>Lets players try a skin that they don't own. There is none to try yet.</summary>
public sealed class FreeSkinTrialManager : SingletonBase<FreeSkinTrialManager>
{
    /// <summary>Whether the item that brings the skin may appear in this match.</summary>
    public bool CheckTrial() => false;
}
