namespace Ostrel.Core;

/// <summary>What a popup has to do that <see cref="UpdateNotifyHelper"/> shows.</summary>
public interface IUpdateNotifyPopupView
{
    /// <param name="onClose">Told the answer once, when the popup has gone.</param>
    void Show(Action<UpdateNotifyHelper.EResult> onClose);

    /// <summary>Answers that the player doesn't want to.</summary>
    void Hide();
}
