namespace Engine.UI;

/// <summary>Something that a player presses.</summary>
public abstract class Control : Row
{
    /// <summary>Without it, presses do nothing.</summary>
    public bool IsInteractable { get; set; } = true;

    /// <summary>Whether it can be used now: by itself and by every group around it.</summary>
    public bool IsUsable
    {
        get
        {
            if (!IsInteractable) return false;
            for (var place = Place; place is not null; place = place.Parent as RectTransform)
                if (place.Group is { IsInteractable: false }) return false;
            return true;
        }
    }

    protected override bool IsUsuallyTouchable => true;

    protected internal override bool TakesPress => true;
}
