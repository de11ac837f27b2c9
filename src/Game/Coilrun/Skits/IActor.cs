namespace Coilrun.Skits;

/// <summary>Something in a skit that does what its template says, each thing at its second.</summary>
public interface IActor
{
    /// <summary>Puts it into the state of a second.</summary>
    /// <param name="before">The second that was shown last, less than 0 at first. What lies between happens now.</param>
    /// <param name="now">The second to show.</param>
    void Act(float before, float now);
}
