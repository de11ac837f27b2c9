using Engine.Contacts;

namespace Coilrun.Snake;

/// <summary>
/// The outcome that one side of a contact leaves for the other. Both hear of the contact one after the other, and what the
/// first one does must not change how the second one is judged.
/// </summary>
public sealed class ContactVerdict
{
    private Collider? _of;
    private long _frame;
    private ContactState _self;
    private ContactState _other;

    /// <summary>Keeps the states of both sides for the one that hears later. They count for this very contact only.</summary>
    public void Leave(Collider of, long frame, ContactState self, ContactState other) =>
        (_of, _frame, _self, _other) = (of, frame, self, other);

    /// <summary>The states that the other side has left, if it heard first.</summary>
    public bool Take(Collider of, long frame, out ContactState self, out ContactState other)
    {
        (self, other) = (_self, _other);
        bool isLeft = _of == of && _frame == frame;
        _of = null;
        return isLeft;
    }
}
