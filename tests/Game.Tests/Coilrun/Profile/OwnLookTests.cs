/*
 * Edits the profile through the screens of a running game and checks the result there and after a
 * restart. The first GameRun buys a skin, picks it as the picture, types a name and closes the
 * view. The second opens on the same data folder, so it sees only what the first one has saved,
 * and the first must be disposed before it starts.
 */
using Coilrun.Profile;
using Coilrun.Profile.UI;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Engine.UI;
using Ostrel.Statics;
using Players;

namespace Game.Tests.Coilrun.Profile;

public sealed class OwnLookTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory("look-").FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void A_new_name_is_over_his_snake_at_once_and_stays_like_his_picture()
    {
        int skin;
        using (var run = new GameRun(dataFolder: _folder))
        {
            GameRun.EnterLobbyAfter(matches: 3);
            run.RunUntil(() => run.IsShown("BTN_TapToStart"), 5);
            skin = SkinManager.Instance.GetSkinItems(ESkinGrade.Epic)[0].ID;
            // Bought but not put on, so the picture has to come from the click in the profile.
            SkinShopManager.Instance.PurchaseSkin(skin, equip: false);
            run.Press("BTN_ProfileButton");
            run.Run(1);
            run.Host.FindAll<ProfileItemView>()[0].GetInChildren<Button>()!.Click(); // the rarest stands first
            run.Press("Input");
            // End moves the caret behind the present name, so typing 2 makes Player2 of Player.
            run.Host.Pointer.Press(EKey.End);
            run.Host.Pointer.Type("2");
            run.Press("BTN_Close");
            run.Run(1);
            Assert.Equal("Player2", run.Match!.Player.BaseInfo.Name);
            Assert.True(run.IsShown("BTN_TapToStart"));
            Assert.Empty(run.Errors);
        }

        using (new GameRun(dataFolder: _folder))
        {
            Assert.Equal("Player2", UserDataManager.Profile.PlayerName);
            Assert.Equal(skin, PlayerInfoManager.Instance.ProfileInst!.ProfileItem!.GetID());
        }
    }
}
