/*
 * Tests how WeightedRandomPicker maps numbers to items and refuses faulty changes, and how
 * Dictionary_Serializable builds its map from two lists.
 */
using Coilrun.Util;
using Engine;

namespace Game.Tests.Coilrun.Util;

public sealed class WeightedRandomPickerTests : IDisposable
{
    private readonly Host _host = TestHost.Start();

    public void Dispose() => _host.Dispose();

    [Theory]
    [InlineData(-3, "Y")]
    [InlineData(0, "Y")]
    [InlineData(4, "Y")]
    [InlineData(5, "Z")]
    [InlineData(42, "Z")]
    public void A_number_falls_on_the_item_whose_weight_covers_it(int number, string expected)
    {
        var picker = new WeightedRandomPicker<string>();
        picker.Add("X", 0);
        picker.Add("Y", 5);
        picker.Add("Z", 5);
        // X weighs 0 and covers nothing, Y covers 0 to 4 and Z 5 to 9. Numbers outside are drawn
        // to the nearest end: -3 gives Y, 42 gives Z.
        Assert.Equal(expected, picker.RandomPick(number));
    }

    [Fact]
    public void Without_any_weight_the_first_item_comes()
    {
        var picker = new WeightedRandomPicker<string>();
        // An empty picker answers null instead of throwing.
        Assert.Null(picker.RandomPick());
        picker.Add("X", 0);
        picker.Add("Y", 0);
        Assert.Equal("X", picker.RandomPick());
    }

    [Fact]
    public void Faulty_changes_are_logged_and_change_nothing()
    {
        var errors = _host.Lines(ELogKind.Error);
        var picker = new WeightedRandomPicker<string>();
        picker.Add("X", 1);
        // This is both a duplicate and a negative weight. Just the duplicate is logged, so that
        // check has to come first.
        picker.Add("X", -1);
        picker.Add("Y", -1);
        picker.ModifyWeight("Y", 1);
        picker.Remove("Y");
        Assert.Equal(
            [
                "[Ostrel.WeightedRandomPicker.Add] item(X)은 이미 포함되어있습니다.",
                "[Ostrel.WeightedRandomPicker.Add] 가중치(-1)를 0보다 작게 둘 수 없습니다.",
                "[Ostrel.WeightedRandomPicker.ModifyWeight] item(Y)은 포함되어있지 않습니다.",
                "[Ostrel.WeightedRandomPicker.Remove] item(Y)은 포함되어 있지 않습니다.",
            ],
            errors);
        Assert.Equal("X", picker.RandomPick());
    }

    [Fact]
    public void Lists_of_unlike_length_give_no_map_at_first_and_the_sound_part_later()
    {
        var lists = new Dictionary_Serializable<int, string>([1, 2], ["x"]);
        Assert.Null(lists.Dict);
        // The second reading of Dict gives the pairs that both lists can fill. Key 2 has no
        // partner and is left out.
        Assert.Equal([new(1, "x")], lists.Dict!);
    }
}
