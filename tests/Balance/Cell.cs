namespace Balance;

/// <summary>Matches of one kind of player under the same conditions.</summary>
internal sealed record Cell(string Player, MatchReport[] Reports)
{
    public IEnumerable<MatchNotes> Notes => Reports.Select(static report => report.Notes);

    /// <summary>Those matches that came to the duel.</summary>
    public IEnumerable<MatchNotes> Duels => Reports.Where(static report => report.End != EEnd.Died).Select(static report => report.Notes);
}
