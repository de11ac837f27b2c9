using Coilrun.Skin;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;

namespace Samples.Ostrel.UI;

internal sealed class SkinsSample() : Sample("UI/Samples/Skins")
{
    private const int Columns = 4;

    public override void Open()
    {
        var page = Host.Current.Content.Get<SceneObject>(Path)!.Copy();
        SkinManager.Instance.Init();
        var skins = SkinManager.Instance.GetAllSkinItems();
        page.GetInChildren<LongList>()!.Show<Row>((skins.Count + Columns - 1) / Columns, "UI/Samples/SkinRow", 166, (row, index) =>
        {
            var tiles = row.Transform.Children;
            for (int i = 0; i < tiles.Count; i++)
            {
                int number = (index * Columns) + i;
                tiles[i].SceneObject.SetActive(number < skins.Count);
                if (number < skins.Count) Fill(tiles[i].Get<SkinTile>()!, skins[number], number);
            }
        });
    }

    // All states, mixed.
    private static void Fill(SkinTile tile, SkinItem skin, int number)
    {
        (tile.Picture, tile.Grade) = (skin.Thumbnail, skin.Grade);
        (tile.IsChosen, tile.IsWorn) = (number == 0, number == 3);
        if (number % 3 > 0) (tile.Currency, tile.Price) = (ECurrencyType.Gem, "300");
        if (number % 5 == 4) (tile.IsLocked, tile.Currency, tile.Price) = (true, ECurrencyType.RV, "1/3");
        tile.Refresh();
    }
}
