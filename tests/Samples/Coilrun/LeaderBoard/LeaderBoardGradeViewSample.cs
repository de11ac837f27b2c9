/*
 * Fills the grade view for silver on day 4, with the automatic and promotion flags set and all the
 * grades listed.
 */
using Coilrun.LeaderBoard;
using Coilrun.LeaderBoard.UI;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Samples.Coilrun.LeaderBoard;

internal sealed class LeaderBoardGradeViewSample() : Sample<LeaderBoardGradeView>("LeaderBoard/LeaderBoardGradeView")
{
    public override double TimeToSettle => 3;

    protected override void Fill(LeaderBoardGradeView view)
    {
        // The snake is the thumbnail of the first skin, so the skins are initialised before the
        // context is built.
        SkinManager.Instance.Init();
        view.Init(new LeaderBoardGradeViewContext
        {
            IsAuto = true,
            GradeRewardInfoList = SampleLeague.Grades,
            Day = 4,
            Grade = ELeaderBoardGrade.Silver,
            Snake = SkinManager.Instance.GetAllSkinItems()[0].Thumbnail,
            IsPromote = true,
            ShowBounce = false,
            ShowRewardInfo = static (_, _, _) => { },
            Hide = static () => { },
        });
    }
}
