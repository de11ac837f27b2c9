/*
 * Checks what the device lets through to the machine and what it remembers. Each test builds its
 * own Host; the link and mail tests give it a PlainMachine, whose Opened list shows what got past
 * the device. A refusal shows in three places: the method returns false, nothing is opened and one
 * error is logged.
 */
using Engine.Device;

namespace Engine.Tests.Device;

public class DeviceTests
{
    [Theory]
    [InlineData("https://example.com/a?b=c&d=%20", true)]
    [InlineData("http://example.com", true)]
    [InlineData("HTTPS://example.com", true)]
    [InlineData("mailto:someone@example.com?attach=/etc/passwd", false)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("/usr/bin/env", false)]
    [InlineData("--help", false)]
    [InlineData("example.com", false)]
    [InlineData("https://", false)]
    public void Only_web_addresses_open_as_links(string address, bool opens)
    {
        var machine = new PlainMachine();
        using var host = new Host(new HostOptions { Machine = machine, FailuresStop = true });
        Assert.Equal(opens, host.Device.OpenLink(address));
        // The Uri is built for accepted cases only, since the constructor throws on text such as
        // "example.com", which is no absolute address.
        Assert.Equal(opens ? [new Uri(address)] : [], machine.Opened);
        Assert.Equal(opens ? 0 : 1, host.Log.ErrorCount);
    }

    [Fact]
    public void A_mail_carries_its_texts_and_nothing_hides_in_them()
    {
        var machine = new PlainMachine();
        using var host = new Host(new HostOptions { Machine = machine, FailuresStop = true });
        // The "?cc=" would add a recipient through the address itself, so such an address is
        // refused whole.
        Assert.False(host.Device.OpenMail(new Mail("help@example.com?cc=other@example.com", "", "")));
        Assert.Equal(1, host.Log.ErrorCount);
        Assert.True(host.Device.OpenMail(new Mail("help@example.com", "A & B?", "Zoë\nlevel=5&bcc=x")));
        // AbsoluteUri keeps the escapes, so splitting finds real separators only: the "?" and "&"
        // within the texts are still %3F and %26. Unescaping must therefore come after both
        // splits.
        var opened = Assert.Single(machine.Opened).AbsoluteUri.Split('?');
        Assert.Equal(2, opened.Length);
        Assert.Equal(["subject=A & B?", "body=Zoë\nlevel=5&bcc=x"], opened[1].Split('&').Select(Uri.UnescapeDataString));
    }

    [Fact]
    public void An_installation_keeps_its_id_and_no_two_share_one()
    {
        var folder = Directory.CreateTempSubdirectory("device-");
        try
        {
            string first = IdIn(folder.FullName);
            Assert.Equal(first, IdIn(folder.FullName));
            Assert.NotEqual(first, IdIn(null));
        }
        finally
        {
            folder.Delete(recursive: true);
        }
    }

    /// <summary>
    /// Each call runs a host of its own and disposes it, so a second call can know the first id
    /// only from what was left in the folder.
    /// </summary>
    private static string IdIn(string? folder)
    {
        using var host = new Host(new HostOptions { DataFolder = folder, FailuresStop = true });
        string id = host.Device.UniqueId;
        host.Step(1 / 60.0);
        return id;
    }
}
