/*
 * Covers the rules of the player's profile: which picture he may keep, when new items call for
 * him, which names are accepted and how his first frame leads him to the frames tab. The
 * constructor loads user data, frames, skins, feeds and shops, but leaves Manager.Init to the
 * tests, because some must change the model or the owned skins before it. Tests of the view call
 * Manager.Show after Init and then use the pointer through Press and Tab.
 */
using Coilrun.Feed;
using Coilrun.FeedShop;
using Coilrun.Frame;
using Coilrun.Profile;
using Coilrun.Profile.UI;
using Coilrun.Setting;
using Coilrun.Skin;
using Coilrun.SkinShop;
using Coilrun.UserData;
using Coilrun.Util;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;

namespace Game.Tests.Coilrun.Profile;

public sealed class PlayerInfoTests : IDisposable
{
    /// <summary>
    /// With this ID ShowFrameOnboarding calls back at once and unlocks nothing.
    /// </summary>
    private const int NoFrame = 999_999;

    private readonly Host _host = TestHost.Start().WithTables();

    public PlayerInfoTests()
    {
        UserDataManager.Init();
        FrameData.Init(DataBase.GetValuesToList<FrameData>(DataBase.TYPE_BY.ID));
        SkinManager.Instance.Init();
        FeedManager.Instance.Init();
        FeedShopManager.Instance.Init();
        SkinShopManager.Instance.Init(static _ => { });
    }

    private static ProfileModel Model => UserDataManager.Profile;

    private static PlayerInfoManager Manager => PlayerInfoManager.Instance;

    /// <summary>
    /// The default frame is passed over, because TryAddFrame has to return true for this one.
    /// </summary>
    private static int WonFrame => FrameData.GetFrameList().First(frame => frame.ID != ProfileModel.DEFAULT_PROFILE_FRAME_ID).ID;

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(EProfileItemType.Skin, 101, false)]
    [InlineData(EProfileItemType.Unknown, 108, false)]
    [InlineData(EProfileItemType.Feed, 101, true)] // a skin of the same number, which he lacks, is something else
    public void A_picture_that_he_does_not_own_gives_way_to_his_best_skin(EProfileItemType type, int id, bool isKept)
    {
        var rarest = SkinManager.Instance.GetSkinItems(ESkinGrade.Legend)[0];
        SkinShopManager.Instance.PurchaseSkin(rarest.ID, equip: false);
        // Must be set before Manager.Init, which is the step that replaces a picture he doesn't
        // own.
        Model.SetEquipItem(new ProfileItemInfo(type, id));

        Manager.Init();

        var expected = isKept ? new ProfileItemInfo(type, id) : new ProfileItemInfo(EProfileItemType.Skin, rarest.ID);
        Assert.Equal(expected, Model.SkinItem);
        // The manager's own instance must agree with the model, or the view would show another
        // picture than the saved one.
        Assert.Equal(expected.ID, Manager.ProfileInst!.ProfileItem!.GetID());
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void A_new_skin_calls_until_he_chose_it_as_his_picture_or_put_it_on(bool isWorn, bool isNew)
    {
        Manager.Init();
        // Putting the skin on with the purchase already counts as having seen it, so only the
        // unworn one is new.
        SkinShopManager.Instance.PurchaseSkin(SkinManager.Instance.GetSkinItems(ESkinGrade.Legend)[0].ID, isWorn);
        Assert.Equal(isNew, Manager.HasNewItems());
    }

    [Fact]
    public void A_new_frame_calls_only_from_when_he_can_see_frames_until_he_chose_it()
    {
        Manager.Init();
        Assert.True(FrameManager.TryAddFrame(WonFrame));
        // The frame is his already, but frames are still locked. FrameUnlocked alone makes the
        // same frame call.
        Assert.False(Manager.HasNewItems());
        Model.FrameUnlocked();
        Assert.True(Manager.HasNewItems());

        Manager.Show();
        Press(Tab("PLAYERINFO_TAB_FRAME"));
        // Single also proves that no second visible cell carries a red dot.
        Press(_host.FindAll<ProfileItemView>().Single(cell => cell.IsActiveAndEnabled && cell.GetInChildren<RedDot>()!.SceneObject.ActiveSelf));
        Assert.False(Manager.HasNewItems());
        Assert.Equal((WonFrame, WonFrame), (Model.FrameItem.FrameId, Manager.ProfileInst!.FrameItem!.ID));
    }

    [Theory]
    [InlineData("<b>Пип</b> 🐍하늘이", "<b>Пип</b> 🐍")]
    [InlineData("   ", "Player")]
    public void A_name_may_be_anything_but_long_or_nothing(string typed, string name)
    {
        Manager.Init();
        Manager.Show();
        var field = _host.FindAll<NickNameField>().Single().InputField;
        Press(field);
        // Emptied first, so that what is typed is the whole name. In the first case the tags stay
        // as plain text and twelve characters remain, with the snake as one: 3 + 3 + 4 + 1 + 1.
        // Blanks alone give Player.
        field.Value = "";
        _host.Pointer.Type(typed);
        _host.Pointer.Press(EKey.Escape);
        _host.Run(1);
        Assert.Equal((name, name), (Model.PlayerName, field.Value));
        // Escape ends the typing only; the view has to stay open.
        Assert.NotEmpty(_host.FindAll<PlayerInfoView>());
    }

    [Fact]
    public void His_first_frame_leads_him_to_his_frames()
    {
        Manager.Init();
        Manager.Show();
        _host.Run(1);
        FrameManager.TryAddFrame(WonFrame);
        int calls = 0;
        Manager.ShowFrameOnboarding(NoFrame, () => calls++);
        Assert.Equal((1, false), (calls, Model.IsFrameUnlocked));

        Manager.ShowFrameOnboarding(WonFrame, () => calls++);
        _host.Run(4);
        // The second call unlocks the frames and calls back, but the onboarding goes on until he
        // opens the frames tab. The profile tab in between must not end it.
        Assert.Equal((2, true, false), (calls, Model.IsFrameUnlocked, Model.IsEndOnboarding));
        Press(Tab("PLAYERINFO_TAB_PROFILE"));
        Assert.False(Model.IsEndOnboarding);
        Press(Tab("PLAYERINFO_TAB_FRAME"));
        Assert.True(Model.IsEndOnboarding);
        Assert.False(FocusOverlayHelper.IsActive);
    }

    private PlayerInfoTab Tab(string title) => _host.FindAll<PlayerInfoTab>().Single(tab => tab.Title == title);

    // Where it is, so that nothing may lie over it.
    private void Press(Component element)
    {
        // Lets earlier movement come to rest before the place is read; a press at an old place
        // would miss.
        _host.Run(1);
        var place = (RectTransform)element.Transform;
        _host.Pointer.Press(place.ToScreen(place.Rect.Center));
        _host.Run(0.1);
        _host.Pointer.Release(_host.Pointer.Position);
        _host.Run(0.1);
    }
}
