using Engine.UI;

namespace Ostrel.Util.Cheat;

/// <summary>The console: the list of its groups, or the cheats of one of them.</summary>
public sealed class CheatView : CheatView_Base
{
    private float _lastAlpha = 1;

    public void Init(IReadOnlyList<CheatGroupInfo> groupInfoList, Func<int, int> onClickGroupButton)
    {
    }

    public void Show() => SceneObject.SetActive(true);

    public void Hide() => SceneObject.SetActive(false);

    public void SetCanvasAlpha(float alpha) => CVG_Panel.Alpha = _lastAlpha = Math.Clamp(alpha, 0, 1);

    public float GetCanvasAlpha() => CVG_Panel.Alpha;

    public void RemoveCheatItemViews()
    {
    }

    public void CreateCheatItemView(CheatItem cheatItem, string status)
    {
    }

    public void ResetItemScrollPosition() => SR_Item.Position = 1;

    public override void OnButtonEvent(Button button) => Hide();
}
