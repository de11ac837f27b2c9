using Engine;
using Ostrel.Statics;
using Ostrel.Util.STM;

namespace Coilrun.UserData;

/// <summary>Tells the player once when nothing can be saved, be it from the start or from some moment on.</summary>
public static class SaveNotice
{
    public static void Init()
    {
        var files = Host.Current.Files;
        if (files.IsFailing) Show();
        else files.Failed += Show;

        void Show()
        {
            files.Failed -= Show;
            SimpleToastMessage.Show(LocaleKey.SAVE_FAILED.Locale());
        }
    }
}
