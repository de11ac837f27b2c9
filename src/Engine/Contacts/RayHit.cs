/*
 * Carries a ray's nearest hit; default, without a collider, means none.
 */
using System.Numerics;

namespace Engine.Contacts;

/// <summary>
/// Distance counts along the normalized direction, whatever length the caller's had.
/// </summary>
public readonly record struct RayHit(Collider Collider, Vector3 Point, float Distance);
