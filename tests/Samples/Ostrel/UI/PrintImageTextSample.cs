/*
 * Prints three numbers in three themes, one above the other, each from its own instance of the
 * template.
 */
using System.Numerics;
using Engine.UI;
using Ostrel.UI;
using Ostrel.Util;

namespace Samples.Ostrel.UI;

internal sealed class PrintImageTextSample() : Sample("Ostrel/ImageText/PrintImageText")
{
    public override void Open()
    {
        for (int i = 0; i < 3; i++)
        {
            // The heights are 150, 0 and -150.
            var text = ObjectUtil.LoadAndInstantiate<PrintImageText>(Path, null)!;
            ((RectTransform)text.Row.Transform).AnchoredPosition = new Vector2(0, 150 * (1 - i));
            text.Theme = ImageTextTheme.Theme01 + i;
            text.NeedSign = text.NeedComma = true;
            // Kept apart, as one conditional expression would turn the whole number into a float.
            if (i == 0) text.PrintText(1234567);
            else text.PrintText(i == 1 ? -890.05f : 12.34f);
        }
    }
}
