using Ostrel.Util;

namespace Coilrun.Popup;

/// <summary>The popups that are open, in the order in which they opened.</summary>
public sealed class PopupManager : SingletonBase<PopupManager>
{
    private readonly List<TemporaryPopup> _popupList = [];

    public int Count => _popupList.Count;

    public TemporaryPopup? LastPopup => _popupList.LastOrDefault();

    public void Add(TemporaryPopup popup) => _popupList.Add(popup);

    public void Remove(TemporaryPopup popup) => _popupList.Remove(popup);

    /// <summary>Closes all that were open at this moment.</summary>
    public void Clear()
    {
        foreach (var popup in _popupList.ToArray()) popup.Close();
        _popupList.Clear();
    }
}
