/*
 * Sifts colliders by their X and Z extents alone, so height never rules one out.
 */
namespace Engine.Contacts;

/// <summary>A stretch of ground, seen from above.</summary>
internal readonly record struct ContactBounds(float Left, float Right, float Near, float Far)
{
    /// <summary>
    /// Edges that just touch count.
    /// </summary>
    public bool Overlaps(in ContactBounds other) =>
        Left <= other.Right && other.Left <= Right && Near <= other.Far && other.Near <= Far;

    /// <summary>
    /// Grid cells file colliders by centre, so FindNear widens by the largest reach.
    /// </summary>
    public ContactBounds Widened(float by) => new(Left - by, Right + by, Near - by, Far + by);
}
