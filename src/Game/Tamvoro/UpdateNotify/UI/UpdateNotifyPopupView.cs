using Engine.UI;
using Ostrel.Core;
using Ostrel.Core.AppUpdateNotify;

namespace Tamvoro.UpdateNotify.UI;

/// <summary>The maker's own notice that there is a newer version. One can always go on without.</summary>
public sealed class UpdateNotifyPopupView : UpdateNotifyPopupView_Base, IUpdateNotifyPopupView
{
    private Action<UpdateNotifyHelper.EResult>? _onClose;

    public void Show(Action<UpdateNotifyHelper.EResult> onClose)
    {
        // Who asked before hears that nothing came of it.
        Hide();
        _onClose = onClose;
        var text = AppUpdateNotifyPopupView.LocalizeText.Find();
        TMP_Title.Value = text?.Title ?? "";
        TMP_Message.Value = text?.Message ?? "";
        TMP_GoUpdate.Value = text?.Update ?? "";
        TMP_Close.Value = text?.NotNow ?? "";
        SceneObject.SetActive(true);
    }

    public void Hide() => Answer(UpdateNotifyHelper.EResult.NotNow);

    public override void OnButtonEvent(Button button)
    {
        if (button == BTN_GoUpdate) Answer(UpdateNotifyHelper.EResult.Update);
        else if (button == BTN_Close) Hide();
    }

    private void Answer(UpdateNotifyHelper.EResult result)
    {
        if (_onClose is not { } onClose) return;
        _onClose = null;
        SceneObject.SetActive(false);
        onClose(result);
    }
}
