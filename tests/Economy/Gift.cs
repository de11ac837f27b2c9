namespace Economy;

/// <param name="From">What gave it.</param>
/// <param name="Videos">How many it cost.</param>
/// <param name="Worth">In coins.</param>
internal sealed record Gift(string From, int Videos, double Worth);
