using Coilrun.Skin;
using Ostrel.Statics;

namespace Game.Tests.Coilrun.Skin;

public class SkinFigureTests
{
    /// <summary>A tile without a picture looks like an empty one, and nobody notices while there are others.</summary>
    [Fact]
    public void Every_skin_can_pose_for_its_picture()
    {
        using var host = TestHost.Start().WithTables();
        var missing = from row in DataBase.GetValues<SkinData>(DataBase.TYPE_BY.ID)
                      where SkinFigure.Pose(host.Models, new SkinLook(row.skin_mesh, row.skin_material)) is null
                      select row.skin_material;
        Assert.Empty(missing);
    }
}
