/*
 * Checks the readers that turn texts and JSON into values, and the shuffles with a seed. Bad input
 * doesn't throw in these cases: a single number falls back to the given value, a list leaves the
 * piece out, and a date or an enum becomes its default. The host also holds the shared random
 * state that the shuffles must not touch.
 */
using System.Text.Json;
using Engine;
using Ostrel.Util;

namespace Game.Tests.Ostrel.Util;

public sealed class ValueParsingTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    private enum EColour
    {
        None,
        /// <summary>
        /// The gap in the values shows that "3" is read as the value, not as a place in the list.
        /// </summary>
        Red = 3,
    }

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Blanks around a number are allowed. A blank inside it, a decimal point, a number too large
    /// for an int, the word null and no text give the fallback.
    /// </summary>
    [Theory]
    [InlineData(" 42 ", 42)]
    [InlineData("-3", -3)]
    [InlineData("4 2", 5)]
    [InlineData("42.0", 5)]
    [InlineData("99999999999", 5)]
    [InlineData("null", 5)]
    [InlineData("", 5)]
    [InlineData(null, 5)]
    public void A_text_that_is_no_whole_number_gives_the_fallback(string? text, int expected) =>
        Assert.Equal(expected, text.IntValue(5));

    /// <summary>
    /// A comma is neither a decimal point nor skipped between digits: "1,5" gives the fallback 7,
    /// not 1.5 or 15.
    /// </summary>
    [Theory]
    [InlineData("1.5", 1.5f)]
    [InlineData("1e3", 1000f)]
    [InlineData("1,5", 7f)]
    [InlineData("x", 7f)]
    public void Decimals_have_a_point_on_every_machine(string text, float expected) => Assert.Equal(expected, text.FloatValue(7));

    [Fact]
    public void Lists_keep_empty_pieces_as_texts_and_skip_them_as_numbers()
    {
        Assert.Equal(["a", "", "b"], "a,,b".ToStringList());
        // The word null counts as 0, while "x" and the empty piece are left out.
        Assert.Equal([1, 0, 2], "1,null,x,,2".ToIntList());
        Assert.Empty(((string?)null).ToStringList());
    }

    [Fact]
    public void Dates_are_read_only_in_the_form_in_which_they_are_saved()
    {
        var date = new DateTime(2024, 3, 9, 17, 5, 0);
        Assert.Equal("2024/03/09 17:05:00", date.DateTimeToString());
        Assert.Equal(date, date.DateTimeToString().ToDateTime());
        // Month and day without their leading zeros are refused, which gives the smallest date.
        Assert.Equal(DateTime.MinValue, "2024/3/9 17:05:00".ToDateTime());
    }

    [Fact]
    public void A_row_is_filled_from_json_however_its_values_are_written()
    {
        using var json = JsonDocument.Parse(
            """{"Id":"7","Rate":1.5,"On":"0","Off":"","Name":12,"Colour":"Red","Other":"3","Wrong":"Rad","Long":"5e9"}""");
        // Neither field is in the JSON: the text is emptied, the number keeps its 4.
        var row = new Row { Missing = "something", Untouched = 4 };
        Assert.True(json.RootElement.DecodeTo(ref row));
        // As a bool, the text "0" is true and the empty text false.
        Assert.Equal((7, 1.5f, true, false, "12"), (row.Id, row.Rate, row.On, row.Off, row.Name));
        // An enum is read by name or by number; the misspelt "Rad" becomes None.
        Assert.Equal((EColour.Red, EColour.Red, EColour.None), (row.Colour, row.Other, row.Wrong));
        // "5e9" is read with its exponent and doesn't fit into an int.
        Assert.Equal((5_000_000_000, "", 4.0), (row.Long, row.Missing, row.Untouched));
        // A default element holds no JSON value at all.
        Assert.False(default(JsonElement).DecodeTo(ref row));
    }

    [Fact]
    public void A_shuffle_repeats_by_its_seed_and_leaves_the_other_draws_alone()
    {
        var before = _host.Chance.State;
        foreach (var shuffle in new Action<IList<int>, int?>[] { (l, s) => l.Shuffle(s), (l, s) => l.FisherYatesShuffle(s) })
        {
            // The second array is copied before the first is shuffled, so both start in the same
            // order.
            int[] first = [.. Enumerable.Range(0, 20)], second = [.. first];
            shuffle(first, 9);
            shuffle(second, 9);
            Assert.Equal(first, second);
            Assert.NotEqual(Enumerable.Range(0, 20), first);
            Assert.Equal(Enumerable.Range(0, 20), first.Order());
        }

        // With a seed given, no number is drawn from the host's own chance, so other draws stay
        // repeatable.
        Assert.Equal(before, _host.Chance.State);
    }

#pragma warning disable CS0649
    /// <summary>
    /// DecodeTo finds the fields by name, so a renamed field no longer gets the value of its key.
    /// </summary>
    private sealed class Row
    {
        public int Id;
        public float Rate;
        public bool On;
        public bool Off;
        public string Name = "";
        public EColour Colour;
        public EColour Other;
        public EColour Wrong;
        public long Long;
        public string Missing = "";
        public double Untouched;
    }
#pragma warning restore CS0649
}
