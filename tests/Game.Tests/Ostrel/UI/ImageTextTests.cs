/*
 * Tests numbers drawn as one image per character: that printers share the images without robbing
 * each other, and how a number is split into characters.
 */
using System.Globalization;
using Engine;
using Ostrel.UI;
using Ostrel.Util;

namespace Game.Tests.Ostrel.UI;

public class ImageTextTests
{
    [Fact]
    public void A_printer_that_goes_takes_no_number_from_the_others()
    {
        using var host = TestHost.Start();
        var errors = host.Lines(ELogKind.Error);
        var first = Print(12);
        first.SceneObject.Destroy();
        host.Step(0);
        var second = Print(12);
        // Two digits make two children. Fewer would mean that the destroyed printer had taken some
        // along.
        Assert.Equal(2, second.Row.Transform.ChildCount);
        ImageTextManager.Instance.Release();
        Assert.Equal(0, second.Row.Transform.ChildCount);
        // Printing must still work after Release has emptied the row.
        second.PrintText(345);
        Assert.Equal(3, second.Row.Transform.ChildCount);
        Assert.Empty(errors);
    }

    [Theory]
    [InlineData("1234567", true, "1,234,567")]
    [InlineData("-1234567", false, "1234567")]
    [InlineData("0", true, "0")]
    [InlineData("-2147483648", true, "2,147,483,648")]
    [InlineData("-12.34", false, "12.34")]
    [InlineData("1000.05", true, "1,000.05")]
    [InlineData("0.999", false, "1.00")]
    public void A_number_is_shown_by_its_characters(string value, bool needComma, string shown)
    {
        // The point picks the float overload. The cases show that the sign is dropped, even for
        // the smallest int, whose positive value fits no int, and that 0.999 rounds to 1.00.
        var characters = value.Contains('.')
            ? ImageTextRules.Split(float.Parse(value, CultureInfo.InvariantCulture), needComma)
            : ImageTextRules.Split(int.Parse(value, CultureInfo.InvariantCulture), needComma);
        // A character's number is its index in this text, so 10 is the comma and 11 the point.
        Assert.Equal(shown, string.Concat(characters.Select(static one => "0123456789,."[(int)one])));
    }

    private static PrintImageText Print(int value)
    {
        var printer = ObjectUtil.OpenView<PrintImageText>("Ostrel/ImageText/PrintImageText")!;
        printer.PrintText(value);
        return printer;
    }
}
