/*
 * Describes a cheat set by a position; OnClick, as registered, saves it after the game's callback
 * has run.
 */
namespace Ostrel.Util.Cheat.Context;

public sealed record CheatSliderContext(string Name, string Description, Action<float> OnClick) : ICheatContext
{
    public E_CheatType CheatType => E_CheatType.Slider;

    public Delegate OnCheatExecute => OnClick;
}
