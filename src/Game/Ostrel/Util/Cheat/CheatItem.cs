/*
 * Pairs a registered cheat with the number that UnRegister removes it by.
 */
using Ostrel.Util.Cheat.Context;

namespace Ostrel.Util.Cheat;

public sealed record CheatItem(int Id, ICheatContext CheatContext);
