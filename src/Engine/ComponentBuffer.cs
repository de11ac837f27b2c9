namespace Engine;

/// <summary>
/// A list for one walk over components, given back when the walk is done: waking and removing allocate nothing.
/// </summary>
internal sealed class ComponentBuffer(Stack<ComponentBuffer> home) : IDisposable
{
    public List<Component> Items { get; } = [];

    public void Dispose()
    {
        Items.Clear();
        home.Push(this);
    }
}
