/*
 * One cell of the grid, either filled by Init or left hollow. It doesn't choose by itself: a press
 * goes to the callback, and the list answers by calling Refresh.
 */
using Coilrun.Util;
using Engine.UI;
using Ostrel.UI;

namespace Coilrun.Profile.UI;

/// <summary>A picture or frame to choose.</summary>
public sealed class ProfileItemView : ProfileItemView_Base
{
    private Action<ProfileItemView>? _onSelected;

    public SkinTile Tile { get; init; } = null!;

    public void Init(ProfileChoice item, Action<ProfileItemView> onSelected)
    {
        _onSelected = onSelected;
        (Tile.Picture, Tile.Grade) = (item.Picture, item.Grade);
        GO_RedDot.SetActive(item.IsNew);
    }

    /// <summary>Nothing to choose here yet.</summary>
    public void ShowHollow()
    {
        GO_Hollow.SetActive(true);
        Tile.SceneObject.SetActive(false);
        GO_RedDot.SetActive(false);
    }

    /// <summary>
    /// Must follow Init, which hands the tile its picture and grade without refreshing it.
    /// </summary>
    public void Refresh(bool isSelected)
    {
        Tile.IsChosen = Tile.IsWorn = isSelected;
        Tile.Refresh();
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        // Put out by hand, as IsNew was read once in Init.
        GO_RedDot.SetActive(false);
        _onSelected?.Invoke(this);
    }
}
