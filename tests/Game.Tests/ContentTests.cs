using Coilrun.Skin;
using Engine.Content;
using Engine.Drawing;
using Ostrel.Localize;
using Ostrel.Statics;

namespace Game.Tests;

/// <summary>Opens everything that the game can load. A new kind of name that content uses gets its line here.</summary>
public class ContentTests
{
    [Fact]
    public void All_content_opens_and_names_only_what_exists()
    {
        using var host = TestHost.Start().WithTables();
        var check = new ContentCheck(host);
        check.Know("text", static key => key == LocaleHelper.NOP_KEY || DataBase.ContainsKey<Locale>(key));
        check.Know("model", path => host.Content.Get<Mesh>(path) is not null);
        check.Know("skin", look => SkinMeshData.FaultOf(host.Models, SkinLook.Parse(look)) is null);
        var faults = check.Run();
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
