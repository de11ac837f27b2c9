using Ostrel.Statics;

namespace Coilrun.Progress;

/// <summary>The card at the top of the lobby that names the next stage.</summary>
public sealed class ProgressView : ProgressView_Base
{
    /// <param name="stage">The one that comes next.</param>
    /// <param name="theme">The text key of its arena.</param>
    public void Refresh(int stage, string? theme)
    {
        TMP_Stage.Localize(LocaleKey.STAGE_NUMBER, stage);
        TMP_StageType.Locale = theme;
    }
}
