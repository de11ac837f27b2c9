using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util.STM;

namespace Coilrun.Setting;

/// <summary>The player's name, which he can change here.</summary>
public sealed class NickNameField : NickNameField_Base
{
    private string _nickName = "";
    private Action<string>? _registered;

    public InputField InputField { get; init; } = null!;

    /// <param name="nickName">The one that he has.</param>
    /// <param name="isUnnamed">He should give himself one.</param>
    /// <param name="registered">Told each name that he enters.</param>
    public void Init(string nickName, bool isUnnamed, Action<string> registered)
    {
        (_nickName, _registered) = (nickName, registered);
        InputField.Value = nickName;
        InputField.Submitted += RegistNickName;
        GO_RedDot.SetActive(isUnnamed);
    }

    private void RegistNickName(string text)
    {
        // Nobody is called nothing: he keeps the name that he had.
        if (text.Trim() is { Length: > 0 } name)
        {
            _nickName = name;
            _registered?.Invoke(name);
            GO_RedDot.SetActive(false);
            SimpleToastMessage.Show(LocaleKey.TOAST_NICKNAME_CHANGED.Locale());
        }

        InputField.Value = _nickName;
    }
}
