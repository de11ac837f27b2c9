namespace Balance;

/// <summary>Matches of one kind of player under the same conditions.</summary>
internal sealed record Cell(Plan Plan, MatchReport[] Reports)
{
    public IEnumerable<MatchNotes> Notes => Reports.Select(static report => report.Notes);

    /// <summary>Those matches that came to the duel.</summary>
    public IEnumerable<MatchNotes> Duels => Reports.Where(static report => report.End != EEnd.Died).Select(static report => report.Notes);

    /// <summary>The one on which they were, or the first and the last one.</summary>
    public string Stages => string.Join("-", new[] { Reports.Min(static report => report.Stage), Reports.Max(static report => report.Stage) }.Distinct());
}
