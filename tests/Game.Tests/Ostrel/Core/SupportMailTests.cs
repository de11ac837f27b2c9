/*
 * Checks the mails that CustomerServiceManager composes for support and the refund guide it opens.
 * The mail tests make a host, set App.Language, compose, and then read the body as plain text,
 * cutting it at the ruled line to count or pick its parts. One mail also goes out through the
 * device, and the link that PlainMachine was asked to open is read back. The last test steps a
 * host and presses buttons by name.
 */
using Engine;
using Engine.Device;
using Engine.UI;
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
        // A Thai player gets the English text here, while a Korean one gets Korean below.
        var general = CustomerServiceManager.Compose(ECustomerServiceMessageType.General, "AB12");
        Assert.StartsWith("Thank you for playing our game.", general.Body);
        Assert.EndsWith("\nUser ID : AB12", general.Body);
        Assert.Contains("\nDevice Model : Desk + 2", general.Body);
        // Split gives one part more than there are ruled lines, so 2 parts mean one line.
        Assert.Equal(2, general.Body.Split(Line).Length);

        App.Language = ELanguage.Korean;
        var refund = CustomerServiceManager.Compose(ECustomerServiceMessageType.Refund);
        Assert.StartsWith("저희", refund.Body);
        Assert.Contains($"\n\n\n\n{Line}\nDevice OS : ", refund.Body);

        // Mail programs read a plus sign as it stands, not as a blank.
        Assert.True(host.Device.OpenMail(refund with { To = "help@example.com" }));
        string link = Assert.Single(machine.Opened).AbsoluteUri;
        // Escaping turns each equals sign into %3D, so the ruled line is looked for in that form.
        // Three parts mean two ruled lines.
        Assert.Equal(3, link.Split(string.Concat(Enumerable.Repeat("%3D", Line.Length))).Length);
        Assert.Contains("%0ADevice%20Model%20%3A%20Desk%20%2B%202%0A", link);
        Assert.DoesNotContain("+", link);
    }

    [Theory]
    [InlineData("Android 15", ELanguage.German, "Google Play")]
    [InlineData("iOS 18.1", ELanguage.Thai, "App Store")]
    [InlineData("Debian GNU/Linux 13 (trixie)", ELanguage.English, "computer")]
    [InlineData("Microsoft Windows 10.0.26100", ELanguage.Korean, "컴퓨터")]
    [InlineData("Darwin 24.5.0", ELanguage.Turkish, "Bilgisayar")]
    public void A_request_for_a_refund_says_how_to_find_the_receipt_of_the_store_it_was_bought_in(
        string system, ELanguage language, string store)
    {
        using var host = new Host(new HostOptions { Machine = new PlainMachine { OperatingSystem = system } });
        App.Language = language;
        // parts[1] is what stands between the two ruled lines; its first line has to name the
        // store.
        string[] parts = CustomerServiceManager.Compose(ECustomerServiceMessageType.Refund).Body.Split(Line);
        Assert.Contains(store, parts[1].Trim().Split('\n')[0]);
        Assert.Contains("\n3. ", parts[1]);
    }

    [Fact]
    public void The_guide_to_refunds_opens_again_after_it_was_closed()
    {
        using var host = TestHost.Start();
        // The second round is the point: the popup must open after it was closed, and Single fails
        // if that leaves two views to be found.
        for (int i = 0; i < 2; i++)
        {
            Assert.True(CustomerServiceManager.TryOpenAppleRefundHelpPopup());
            host.Run(1);
            var view = Assert.Single(host.FindAll<AppleRefundHelpPopupView>());
            Press(view, "BTN_OK");
            Press(view, "BTN_OK");
            host.Run(1);
            Assert.False(view.SceneObject.ActiveInHierarchy);
        }
    }

    /// <summary>
    /// First throws when no button has that name, so a renamed button fails the test here.
    /// </summary>
    private static void Press(Component view, string button) =>
        view.SceneObject.GetAllInChildren<Button>().First(one => one.Name == button).Click();
}
