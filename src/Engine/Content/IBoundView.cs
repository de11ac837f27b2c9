namespace Engine.Content;

/// <summary>A component that is handed the named elements of its template when it is made.</summary>
public interface IBoundView
{
    /// <summary>Called once, after all objects of the template stand and before any of them wakes.</summary>
    void Bind(ViewElements elements);
}
