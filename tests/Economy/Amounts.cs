namespace Economy;

/// <summary>Some of each thing that a player can gather.</summary>
internal readonly record struct Amounts(double Coins, double Gems, double Skins)
{
    public static Amounts operator +(Amounts a, Amounts b) => new(a.Coins + b.Coins, a.Gems + b.Gems, a.Skins + b.Skins);

    public static Amounts operator /(Amounts a, double parts) => new(a.Coins / parts, a.Gems / parts, a.Skins / parts);
}
