using Coilrun.Skin;
using Engine;
using Engine.UI;
using Ostrel.Statics;
using Ostrel.UI;
using Ostrel.Util;

namespace Samples.Ostrel.UI;

internal sealed class SkinsSample() : Sample("UI/Samples/Skins")
{
    public override void Open()
    {
        var host = Host.Current;
        var page = host.Content.Get<SceneObject>(Path)!.Copy();
        var tiles = page.GetInChildren<Grid>()!.Transform;
        var skins = new SkinManager();
        skins.Init();
        foreach (var skin in skins.GetAllSkinItems())
        {
            int number = tiles.Children.Count;
            var tile = ObjectUtil.OpenView<SkinTile>("UI/Kit/SkinTile", tiles)!;
            (tile.Picture, tile.Grade) = (skin.Thumbnail, skin.Grade);
            (tile.IsChosen, tile.IsWorn) = (number == 1, number == 2);
            if (number % 3 > 0) (tile.Currency, tile.Price) = (ECurrencyType.Gem, "300");
            if (number % 5 == 4) (tile.IsLocked, tile.Currency, tile.Price) = (true, ECurrencyType.RV, "1/3");
            tile.Refresh();
        }
    }
}
