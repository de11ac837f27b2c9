using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UIv2;
using Ostrel.Util.STM;

namespace Coilrun.Mode;

/// <summary>Lets a player choose a nation in one line. Whoever shows it keeps the choice; nobody does yet.</summary>
public sealed class NationField : UIBase
{
    private readonly Dictionary<int, int> _codeIndexDict = [];
    private Action<int>? _onChangeNation;

    public Dropdown Dropdown { get; init; } = null!;

    /// <param name="nationList">What there is to choose from.</param>
    /// <param name="onChangeNation">Told the place of the chosen one in that list.</param>
    public void Init(IReadOnlyList<NationData> nationList, Action<int>? onChangeNation)
    {
        _onChangeNation = onChangeNation;
        for (int i = 0; i < nationList.Count; i++) _codeIndexDict[nationList[i].code_int] = i;
        Dropdown.SetOptions(nationList.Select(
            nation => new DropdownOption(nation.code_string, Host.Content.Get<Picture>($"Nation/{nation.code_string}"))));
    }

    /// <summary>Shows a nation without telling anyone.</summary>
    public void RefreshCaption(int nationCode)
    {
        if (_codeIndexDict.TryGetValue(nationCode, out int index)) Dropdown.SetQuietly(index);
        else Host.Log.Error($"{nationCode}코드 국가가 없습니다.");
    }

    protected override void OnEnabled() => Dropdown.Changed += OnChangeNation;

    protected override void OnDisabled() => Dropdown.Changed -= OnChangeNation;

    private void OnChangeNation(int index)
    {
        SimpleToastMessage.Show($"{LocaleKey.REGISTED.Locale()} [{Dropdown.Options[index].Text}]");
        _onChangeNation?.Invoke(index);
    }
}
