/*
 * Lays out all skins in a long list on a copy of the page, whose cells ask Fill for their content
 * by number.
 */
using Coilrun.Skin;
using Engine;
using Ostrel.Statics;
using Ostrel.UI;

namespace Samples.Ostrel.UI;

internal sealed class SkinsSample() : Sample("UI/Samples/Skins")
{
    public override void Open()
    {
        var page = Host.Current.Content.Get<SceneObject>(Path)!.Copy();
        SkinManager.Instance.Init();
        var skins = SkinManager.Instance.GetAllSkinItems();
        page.GetInChildren<LongList>()!.ShowCells<SkinTile>(
            skins.Count, "UI/Samples/SkinRow", 166, (tile, number) => Fill(tile, skins[number], number));
    }

    // All states, mixed.
    private static void Fill(SkinTile tile, SkinItem skin, int number)
    {
        (tile.Picture, tile.Grade) = (skin.Thumbnail, skin.Grade);
        (tile.IsChosen, tile.IsWorn) = (number == 0, number == 3);
        // Later lines win: tile 4 first gets a gem price, then becomes locked with "1/3". Tiles 0,
        // 3 and 6 get no price.
        if (number % 3 > 0) (tile.Currency, tile.Price) = (ECurrencyType.Gem, "300");
        if (number % 5 == 4) (tile.IsLocked, tile.Currency, tile.Price) = (true, ECurrencyType.RV, "1/3");
        tile.Refresh();
    }
}
