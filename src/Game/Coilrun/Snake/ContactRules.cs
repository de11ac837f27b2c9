namespace Coilrun.Snake;

/// <summary>Who wins when snakes touch. Each side is judged by both states as they were before the contact.</summary>
public static class ContactRules
{
    /// <summary>What a head comes to that meets another head.</summary>
    public static EContactResult HeadMeetsHead(ContactState self, ContactState other)
    {
        if (self.IsDead || self.IsPaused) return EContactResult.Nothing;
        bool wins = self.Beats(other.Level);
        if (other.IsInvincible && wins) return EContactResult.ReflectedByShield;
        if (other.IsFrozen && !self.IsFrozen) return EContactResult.EatsHead;
        if (wins && !self.IsFrozen) return EContactResult.EatsHead;
        return other.IsDead ? EContactResult.EatsDeadHead : EContactResult.Dies;
    }

    /// <summary>What a head comes to that touches the body of another snake.</summary>
    public static EContactResult HeadMeetsBody(ContactState self, ContactState other)
    {
        if (self.IsPaused) return EContactResult.Nothing;
        if (other.IsInvincible) return EContactResult.ReflectedByShield;
        if (other.IsFrozen && !self.IsFrozen) return EContactResult.EatsHead;
        return self.Beats(other.Level) ? EContactResult.EatsBody : EContactResult.Reflected;
    }

    /// <summary>What a body comes to that another snake's head touches.</summary>
    public static EBodyResult BodyMeetsHead(ContactState self, ContactState other)
    {
        if (self.IsPaused) return EBodyResult.Untouched;
        return !self.Beats(other.Level) || self.IsFrozen ? EBodyResult.Cut : EBodyResult.Holds;
    }
}
