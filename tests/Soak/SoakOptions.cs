namespace Soak;

/// <summary>How long and how it is played.</summary>
internal sealed record SoakOptions
{
    public int Seed { get; init; } = 1;

    /// <summary>None is about a minute.</summary>
    public double? Hours { get; init; }

    /// <summary>How long somebody plays who comes for half an hour each evening. With it nothing is looked for but what he meets.</summary>
    public int? Days { get; init; }

    /// <summary>Whether somebody can watch.</summary>
    public bool HasWindow { get; init; }

    /// <summary>A file for the course of the game; none writes none.</summary>
    public string? Trace { get; init; }
}
