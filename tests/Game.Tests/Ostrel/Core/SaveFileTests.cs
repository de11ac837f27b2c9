/*
 * Checks that SaveFile returns what it saved, and what it does with a text that it can't read or
 * that only looks odd. Values go in through SaveFile, while Written and FileSaveUtil reach the raw
 * text of the same name, to look at it or to damage it.
 */
using System.Text.Json.Serialization;
using Engine;
using Ostrel.Core;
using Ostrel.Statics;

namespace Game.Tests.Ostrel.Core;

public sealed class SaveFileTests : IDisposable
{
    private const string Name = "sample";

    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Lists_and_records_come_back_as_they_were()
    {
        var skins = new SaveFile<List<int>>(Name);
        // Nothing is saved yet, and Load gives an empty list rather than null.
        Assert.Empty(skins.Load());
        Assert.True(skins.Save([108, 3]));
        // Numbers in a list are written as texts and read back as numbers.
        Assert.Equal("""[ "108", "3" ]""", Written);
        Assert.Equal([108, 3], skins.Load());

        // The name holds what needs care in JSON: a quote, a backslash, a line break and a letter
        // outside ASCII. The prize is a chest itself, which covers nesting and fractions.
        var chest = new Chest
        {
            Owner = "Zoë \"\\\n",
            Kind = ECurrencyType.Gem,
            IsOpen = true,
            Since = new DateTime(2026, 6, 1, 8, 30, 0),
            Prizes = [new Chest { Share = 0.25 }],
        };
        foreach (var style in Enum.GetValues<ESaveStyle>())
        {
            var chests = new SaveFile<Chest>(Name, style);
            Assert.True(chests.Save(chest));
            Assert.Equivalent(chest, chests.Load(), strict: true);
        }

        // The file now holds what the last style wrote. The enum is saved as its number under the
        // name that the attribute gives.
        Assert.Contains("\"kind\":2,", Written);
    }

    /// <summary>Files come from other versions of the game, and from players who had a look inside.</summary>
    [Theory]
    [InlineData("""{}""", 3, ECurrencyType.Coin)]
    [InlineData("""{"kind":2, "Count":"5", "New":[]}""", 5, ECurrencyType.Gem)]
    [InlineData("""{"kind":"2", "Count":99999999999}""", int.MaxValue, ECurrencyType.Gem)]
    [InlineData("""{"kind":77}""", 3, default(ECurrencyType))]
    [InlineData("""{"Count":null}""", 8, ECurrencyType.Coin)]
    [InlineData("""{"Count":"a few"}""", 8, ECurrencyType.Coin)]
    [InlineData("""{"Owner":null}""", 8, ECurrencyType.Coin)]
    [InlineData("""{"Prizes":[null]}""", 8, ECurrencyType.Coin)]
    [InlineData("""[]""", 8, ECurrencyType.Coin)]
    [InlineData("""{"Count":""", 8, ECurrencyType.Coin)]
    public void Damage_gives_way_to_the_version_before_and_what_is_only_odd_is_read(string text, int count, ECurrencyType kind)
    {
        // The count tells which way Load went. 8 comes from the version saved before, so the
        // damaged text was given up; 3 is the default of a new chest, so the text was read and
        // only lacked a count. Too large a count ends at int.MaxValue, and an unknown kind becomes
        // the default of the enum.
        var chests = new SaveFile<Chest>(Name);
        chests.Save(new Chest { Count = 8 });
        // Goes past SaveFile to put the raw text in place of the good save, which stays behind as
        // the version before.
        FileSaveUtil.Save(Name, text, true, true);
        var chest = chests.Load();
        Assert.Equal((count, kind), (chest.Count, chest.Kind));
    }

    private static string Written => FileSaveUtil.Load(Name, true, true);

    private sealed class Chest
    {
        public string Owner { get; set; } = "";

        [JsonPropertyName("kind")]
        public ECurrencyType Kind { get; set; } = ECurrencyType.Coin;

        /// <summary>
        /// Differs from the 8 that the test saves, so that a missing count can't be mistaken for
        /// the older version.
        /// </summary>
        public int Count { get; set; } = 3;

        public double Share { get; set; }

        public bool IsOpen { get; set; }

        public DateTime Since { get; set; }

        public List<Chest> Prizes { get; set; } = [];
    }
}
