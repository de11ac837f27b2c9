using Coilrun.UserData;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Progress;

/// <summary>Shows how far the player has come. So far that is the stage and its arena.</summary>
public sealed class ProgressManager : SingletonBase<ProgressManager>
{
    private const string PATH_PROGRESS_VIEW = "Progress/ProgressView";

    private Transform? _viewParent;
    private ProgressView? _progressView;

    public void Init(Transform viewParent) => _viewParent = viewParent;

    /// <summary>Names the stage that comes next, before the lobby is uncovered.</summary>
    public void Refresh()
    {
        if (_progressView.IsGone())
        {
            _progressView = ObjectUtil.OpenView<ProgressView>(PATH_PROGRESS_VIEW, _viewParent);
            (_progressView?.Transform as RectTransform)?.SetFullStretch();
        }

        int stage = UserDataManager.Stage.StageNumber;
        _progressView?.Refresh(stage, StageThemeData.GetData(stage)?.TextKey);
    }

    /// <param name="doneCallback">Called when all has been told. There is no track yet that would tell more than the card.</param>
    public void Show(Action doneCallback) => doneCallback();
}
