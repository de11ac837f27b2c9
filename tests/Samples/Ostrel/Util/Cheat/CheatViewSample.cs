/*
 * Opens the cheat window with six groups and one cheat of each kind. CheatItemsSample builds on
 * this Fill and then clicks a group open, so the groups must be set up here first.
 */
using Ostrel.Util.Cheat;
using Ostrel.Util.Cheat.Context;

namespace Samples.Ostrel.Util.Cheat;

internal class CheatViewSample() : Sample<CheatView>("CheatView")
{
    /// <summary>
    /// Each cheat is paired with the status text it shows, such as "0.6" for the slider.
    /// </summary>
    protected override void Fill(CheatView view)
    {
        (ICheatContext Context, string Status)[] cheats =
        [
            (new CheatLabelContext("TotalPlayTime", "playtime (total)", static () => "01:02:05"), ""),
            (new CheatButtonContext("Skin 및 UserData 강제 삭제\n(iap 결제 상품 복원 테스트용)", "테스트를 위해 테스트 값을 세팅합니다", static () => { }), ""),
            (new CheatCheckboxContext("Skip RV", "skip reward ads", static _ => { }), "True"),
            (new CheatInputFieldContext("GlobalReward Frame Test", "Test Frame ID", static _ => { }, null), "1440"),
            (new CheatSliderContext("Canvas Alpha", "치트 창의 투명도를 조절합니다.\n왼쪽=투명(0.3), 오른쪽=불투명(1)", static _ => { }), "0.6"),
            (new CheatDropdownContext("Language", "for the next start", ["English", "한국어", "Deutsch"], 1, static _ => { }), ""),
        ];
        CheatGroupInfo[] groups =
        [
            new("AppInfo", "애플리케이션 기본 정보를 표시합니다."), new("PlayerData"), new("PlayerDataPreset"), new("RemoteConfig"),
            new("RemoteConfigPreset"), new("UserPlayPreset"),
        ];
        // The callback ignores which group is asked for, so every group lists the same six cheats,
        // numbered from 0 by their position.
        view.Init(groups, 3, _ => [.. cheats.Select(static (cheat, index) => (new CheatItem(index, cheat.Context), cheat.Status))]);
        view.Show();
    }
}
