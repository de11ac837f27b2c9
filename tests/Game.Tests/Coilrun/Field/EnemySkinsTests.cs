/*
 * Has EnemySkins.Choose dress four rivals and compares the ids in order. In the first case 2 is
 * passed over like 1 because it is red too, so 3 and 4 take turns.
 */
using Coilrun.Field;
using Coilrun.Skin;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Field;

public sealed class EnemySkinsTests
{
    /// <summary>Skins as id and colour; the player wears 1 in red.</summary>
    [Theory]
    [InlineData("1:Red 2:Red 3:Blue 4:Green", "3 4 3 4")]
    [InlineData("1:Red 2:Red", "2 2 2 2")]
    [InlineData("1:Red", "1 1 1 1")]
    public void Nobody_looks_like_the_player_while_there_is_a_choice(string group, string worn)
    {
        using var host = TestHost.Start();
        SkinItem[] skins = [.. group.Split(' ').Select(Make)];
        Assert.Equal(worn, string.Join(' ', EnemySkins.Choose(skins, Make("1:Red"), 4).Select(skin => skin.ID)));
    }

    /// <summary>
    /// Reads text such as 3:Blue: one digit for the id, the colour's name from the third character
    /// on.
    /// </summary>
    private static SkinItem Make(string text) => new(new SkinData
    {
        id = int.Parse(text[..1]),
        color_type = (int)Enum.Parse<EColorType>(text[2..]),
        grade = (int)ESkinGrade.Common,
        skin_mesh = "Coral",
        skin_material = "Coral",
    });
}
