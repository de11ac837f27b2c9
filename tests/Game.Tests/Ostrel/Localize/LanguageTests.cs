/*
 * Checks which language the game picks, keeps or refuses, and how texts follow a change. Each test
 * starts with Open, which swaps the host for one whose device speaks a given language, loads a
 * small Locale table and starts FontManager. Changes then go through FontManager, and the tests
 * look at the texts, at App.Language and at the saved preference.
 */
using Engine;
using Engine.Device;
using Engine.Lettering;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Localize;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Localize;

public sealed class LanguageTests : IDisposable
{
    /// <summary>
    /// Open replaces this host, so Dispose ends whichever one came last.
    /// </summary>
    private Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Texts_on_the_screen_follow_the_language_with_what_they_showed_last()
    {
        Open(ELanguage.English);
        var text = new SceneObject("Text", place: new RectTransform()).Add<Text>();
        int changes = 0;
        FontManager.RegisteListener(() => changes++);

        text.Localize("GREETING", 3);
        // Only the latest arguments count: the 4 must come back in Korean, not the 3.
        text.Localize("GREETING", 4);
        Assert.Equal("Hello 4", text.Value);
        FontManager.Instance.ChangeLanguage(ELanguage.Korean);
        Assert.Equal("안녕\n4", text.Value);

        // Writing a value directly cuts the tie to the key, so Pip outlives the next changes.
        text.Value = "Pip";
        FontManager.Instance.ChangeLanguage(ELanguage.English);
        // English is already set, so listeners hear nothing; the 2 changes are the one to Korean
        // and the one back.
        FontManager.Instance.ChangeLanguage(ELanguage.English);
        Assert.Equal(("Pip", 2), (text.Value, changes));
    }

    [Fact]
    public void Texts_in_the_world_follow_it_too_until_something_else_is_written()
    {
        Open(ELanguage.English);
        var (sign, plate) = (new SceneObject("Sign").Add<WorldText>(), new SceneObject("Plate").Add<WorldText>());
        LocaleHelper.Localize(sign, "GREETING", 3);
        LocaleHelper.Localize(sign, "GREETING", 4);
        LocaleHelper.Localize(plate, "GREETING", 5);
        // The plate had a key as well, but the written text replaces it and must stay.
        plate.Value = "Pip";
        FontManager.Instance.ChangeLanguage(ELanguage.Korean);
        Assert.Equal(("안녕\n4", "Pip"), (sign.Value, plate.Value));
    }

    [Fact]
    public void A_text_can_look_different_in_one_language()
    {
        Open(ELanguage.English);
        var text = new SceneObject("Text", place: new RectTransform()).Add<Text>();
        text.SceneObject.Add<FontChangeListener>();
        // The style is looked at after a step, so that the new listener has had its turn.
        _host.Step(0.1);
        Assert.Null(text.Style);
        FontManager.Instance.ChangeLanguage(ELanguage.Korean);
        Assert.Equal("text", text.Style?.Name);
    }

    [Fact]
    public void A_language_that_the_game_does_not_speak_is_refused()
    {
        Open(ELanguage.English);
        // The list is taken before the change and fills as errors are logged.
        var errors = _host.Lines(ELogKind.Error);
        FontManager.Instance.ChangeLanguage(ELanguage.Thai);
        Assert.Equal((ELanguage.English, false), (App.Language, App.IsChangedLanguage));
        Assert.Single(errors);
    }

    /// <summary>
    /// A Korean device sets Korean and marks it as changed; an English one leaves English unmarked.
    /// Vietnamese falls back to English, also unmarked. A choice made before the start, here
    /// German, beats the device.
    /// </summary>
    [Theory]
    [InlineData(ELanguage.Korean, null, ELanguage.Korean, true)]
    [InlineData(ELanguage.English, null, ELanguage.English, false)]
    [InlineData(ELanguage.Vietnamese, null, ELanguage.English, false)]
    [InlineData(ELanguage.Korean, ELanguage.German, ELanguage.German, true)]
    public void A_new_player_is_met_in_the_language_of_his_device(
        ELanguage device, ELanguage? chosen, ELanguage language, bool isKept)
    {
        Open(device, chosen);
        Assert.Equal((language, isKept), (App.Language, App.IsChangedLanguage));
        Assert.Equal(language, _host.Texts.Language);
    }

    /// <summary>The letters may be there again at the next start.</summary>
    [Fact]
    public void A_language_without_letters_stays_the_choice_of_the_player()
    {
        const string Unwritable = "\U00010D4A"; // a letter of Garay, which hardly any computer can write
        Open(ELanguage.Korean, start: Unwritable);
        Assert.Equal((ELanguage.English, ELanguage.English), (App.Language, _host.Texts.Language));
        // English is shown, but the saved number is still that of Korean.
        Assert.Equal((int)ELanguage.Korean, _host.Preferences.GetInt("sa_l"));

        // Whoever then wants English all the same gets it for good.
        FontManager.Instance.ChangeLanguage(ELanguage.English);
        Assert.Equal((int)ELanguage.English, _host.Preferences.GetInt("sa_l"));
    }

    /// <summary>
    /// The order matters: the table and the player's choice have to be there before Init, which
    /// settles the language.
    /// </summary>
    private void Open(ELanguage device, ELanguage? chosen = null, string start = "S")
    {
        _host.Dispose();
        _host = new Host(new HostOptions { FailuresStop = true, Machine = new PlainMachine { Language = device } });
        // The first row is the header. The doubled backslash reaches the game as a backslash and
        // an n, which Localize has to turn into a line break.
        DataBase.Parse<Locale>(
            $$"""[{"key":""}, {"key":"GREETING","en":"Hello {0}","ko":"안녕\\n{0}"}, {"key":"START","en":"Start","ko":"{{start}}"}]""");
        if (chosen is { } language) App.Language = language;
        FontManager.Instance.Init();
    }
}
