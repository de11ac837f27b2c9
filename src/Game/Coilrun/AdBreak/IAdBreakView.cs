namespace Coilrun.AdBreak;

/// <summary>The screen of a break, as far as every kind has it.</summary>
public interface IAdBreakView
{
    void SetAllButtonInteractable(bool active);

    void EnableContinueButton(bool enable);

    /// <summary>Adapts the buttons to what the player owns by now.</summary>
    void Refresh(bool hasNoAdsOffer);
}
