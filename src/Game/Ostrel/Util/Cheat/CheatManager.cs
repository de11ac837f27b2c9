using Engine;
using Ostrel.BuildTools;
using Ostrel.Util.Cheat.MetaData;

namespace Ostrel.Util.Cheat;

/// <summary>
/// A console over the running game, in which developers press, read and set what the game registers. It exists from the moment
/// when somebody first asks for it, so only builds for developers may.
/// </summary>
/// <typeparam name="T_Group">Each of its values is a group of cheats; before them comes one with facts about the app.</typeparam>
public sealed partial class CheatManager<T_Group> : SingletonBase<CheatManager<T_Group>>
    where T_Group : struct, Enum
{
    public const string APP_INFO_NAME = "AppInfo";
    public const float MIN_CANVAS_ALPHA = 0.3f;
    public const float MAX_CANVAS_ALPHA = 1;
    public const float DEFAULT_CANVAS_ALPHA = 1;

    private const string AlphaName = "Canvas Alpha";

    private readonly CheatMetaData _metaData = CheatMetaData.CreateMetaData();
    private readonly List<CheatGroup> _cheatGroups = [];
    private readonly CheatView? _cheatView;
    private int _cheatAutoIndex = 1;

    public CheatManager()
    {
        _cheatGroups.Add(new CheatGroup(new CheatGroupInfo(APP_INFO_NAME, "애플리케이션 기본 정보를 표시합니다.")));
        _cheatGroups.AddRange(Enum.GetValues<T_Group>().Select(static group => new CheatGroup(new CheatGroupInfo(group.ToString()))));
        var cheatObject = new SceneObject("[CheatManager]");
        cheatObject.KeepAcrossScenes();
        _cheatView = ObjectUtil.OpenView<CheatView>("CheatView", cheatObject.Transform);
        // The file may come from a version with more groups.
        int lastGroup = Math.Clamp(_metaData.LastSelectGroupIndex, 0, _cheatGroups.Count - 1);
        _cheatView?.Init(_cheatGroups.ConvertAll(static group => group.Info), lastGroup, OnClickGroupButton);
        _cheatView?.Hide();
        InitAppInfo();
    }

    public bool IsCheatViewVisible => _cheatView is { SceneObject.ActiveSelf: true };

    private static Log Log => Host.Current.Log;

    /// <summary>Opens the console with the list of its groups.</summary>
    public void Show()
    {
        _cheatView?.Show();
        if (_metaData.GetStatus(APP_INFO_NAME, AlphaName).Length > 0) return;
        _cheatView?.SetCanvasAlpha(DEFAULT_CANVAS_ALPHA);
        // The slider of the view's alpha has to stand there too.
        _metaData.SetStatus(APP_INFO_NAME, AlphaName, "1");
    }

    public void Hide() => _cheatView?.Hide();

    private void InitAppInfo()
    {
        RegisterLabel_AppInfo("Product Id", "게임 이름입니다.", static () => BuildSetting.ProductName);
        RegisterLabel_AppInfo("BuildVersion", "게임 빌드 버전 정보입니다.", static () => BuildSetting.Version);
        RegisterSlider_AppInfo(
            AlphaName,
            $"치트 창의 투명도를 조절합니다.\n왼쪽=투명({MIN_CANVAS_ALPHA}), 오른쪽=불투명({MAX_CANVAS_ALPHA})",
            position => _cheatView?.SetCanvasAlpha(ConvertSliderValueToAlpha(position)),
            isFirstCall: true);
        RegisterLabel_AppInfo(
            "Current Alpha",
            "현재 설정된 투명도 값을 표시합니다.",
            () => $"Alpha: {_cheatView?.GetCanvasAlpha():F2} (범위: {MIN_CANVAS_ALPHA}~{MAX_CANVAS_ALPHA})");
    }

    // Never all the way: a console that can't be seen can't be set back.
    private static float ConvertSliderValueToAlpha(float position) =>
        float.Lerp(MIN_CANVAS_ALPHA, MAX_CANVAS_ALPHA, Math.Clamp(position, 0, 1));

    private (CheatItem Item, string Status)[] OnClickGroupButton(int groupIndex)
    {
        _metaData.LastSelectGroupIndex = groupIndex;
        var group = _cheatGroups[groupIndex];
        return [.. group.Items.Select(item => (item, _metaData.GetStatus(group.Info.GroupName, item.CheatContext.Name)))];
    }

    private sealed class CheatGroup(CheatGroupInfo info)
    {
        public CheatGroupInfo Info => info;

        public List<CheatItem> Items { get; } = [];
    }
}
