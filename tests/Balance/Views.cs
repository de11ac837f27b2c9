namespace Balance;

/// <summary>What a player saw, summed up over many looks.</summary>
/// <param name="Looks">How many there were.</param>
/// <param name="Heads">Rivals' heads on the screen in all of them.</param>
/// <param name="Empty">Those in which too much of the picture was sky.</param>
internal readonly record struct Views(int Looks, int Heads, int Empty)
{
    public static Views operator +(Views a, Views b) => new(a.Looks + b.Looks, a.Heads + b.Heads, a.Empty + b.Empty);
}
