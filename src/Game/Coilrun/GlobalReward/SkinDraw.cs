namespace Coilrun.GlobalReward;

/// <summary>
/// The skins that were drawn for one reward. Whoever owes it keeps them until the player has it, so that nobody gets others by
/// leaving the game.
/// </summary>
/// <param name="skins">Their ids; none before the first draw.</param>
/// <param name="save">Writes them down.</param>
public sealed class SkinDraw(List<int> skins, Action save)
{
    public IReadOnlyList<int> Skins => skins;

    public void Keep(IEnumerable<int> drawn)
    {
        int[] kept = [.. drawn];
        skins.Clear();
        skins.AddRange(kept);
        save();
    }
}
