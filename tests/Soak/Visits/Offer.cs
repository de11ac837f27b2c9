using System.Numerics;
using Engine.UI;

namespace Soak.Visits;

/// <summary>Something on the screen that a player can use.</summary>
/// <param name="Name">The same one has the same name on each visit.</param>
/// <param name="Widget">A control or a list.</param>
/// <param name="Place">Where it can be touched, in pixels of the game's screen.</param>
/// <param name="HasDot">A red dot says that something waits there.</param>
internal sealed record Offer(string Name, Widget Widget, Vector2 Place, bool HasDot);
