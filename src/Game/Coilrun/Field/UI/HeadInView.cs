using System.Numerics;

namespace Coilrun.Field;

/// <summary>A head that the player sees.</summary>
/// <param name="Place">Where it is on the screen.</param>
/// <param name="IsVital">Whether it is his own or somebody's who could eat him.</param>
public readonly record struct HeadInView(Vector2 Place, bool IsVital);
