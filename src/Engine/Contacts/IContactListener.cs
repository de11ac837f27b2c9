namespace Engine.Contacts;

/// <summary>
/// Hears what a collider touches, on the collider's object or, when that has no listener, on the nearest one above it.
/// Both sides of a contact are told, each for itself.
/// </summary>
public interface IContactListener
{
    void OnContactEnter(Collider mine, Collider other);

    void OnContactExit(Collider mine, Collider other);
}
