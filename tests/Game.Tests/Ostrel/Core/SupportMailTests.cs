using Engine;
using Engine.Device;
using Ostrel.Core;
using Ostrel.Core.Common.CS;

namespace Game.Tests.Ostrel.Core;

public sealed class SupportMailTests
{
    private const string Line = "======================================";

    [Fact]
    public void A_mail_says_what_the_makers_need_to_know_in_a_language_that_the_player_reads()
    {
        var machine = new PlainMachine { Model = "Desk + 2" };
        using var host = new Host(new HostOptions { Machine = machine });
        App.Language = ELanguage.Thai;
        var general = CustomerServiceManager.Compose(ECustomerServiceMessageType.General, "AB12");
        Assert.StartsWith("Thank you for playing our game.", general.Body);
        Assert.EndsWith("\nUser ID : AB12", general.Body);
        Assert.Contains("\nDevice Model : Desk + 2", general.Body);
        Assert.Equal(2, general.Body.Split(Line).Length);

        App.Language = ELanguage.Korean;
        var refund = CustomerServiceManager.Compose(ECustomerServiceMessageType.Refund);
        Assert.StartsWith("저희", refund.Body);
        Assert.Contains($"{Line}\n\n\n\n\n{Line}\nDevice OS : ", refund.Body);

        // Mail programs read a plus sign as it stands, not as a blank.
        Assert.True(host.Device.OpenMail(refund with { To = "help@example.com" }));
        string link = Assert.Single(machine.Opened).AbsoluteUri;
        Assert.Equal(3, link.Split(string.Concat(Enumerable.Repeat("%3D", Line.Length))).Length);
        Assert.Contains("%0ADevice%20Model%20%3A%20Desk%20%2B%202%0A", link);
        Assert.DoesNotContain("+", link);
    }
}
