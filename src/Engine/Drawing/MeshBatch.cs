namespace Engine.Drawing;

/// <summary>All copies of one mesh that a camera sees: one draw for each list that isn't empty.</summary>
public sealed class MeshBatch(Mesh mesh)
{
    public Mesh Mesh { get; } = mesh;

    public FlatList<MeshCopy> Solid { get; } = new();

    /// <summary>Copies that one can see through.</summary>
    public FlatList<MeshCopy> Faded { get; } = new();

    /// <summary>
    /// What lies wholly below the ground: drawn first, so that the ground's edge cuts it off as a horizon does.
    /// </summary>
    public FlatList<MeshCopy> Behind { get; } = new();

    internal void Clear()
    {
        Solid.Clear();
        Faded.Clear();
        Behind.Clear();
    }
}
