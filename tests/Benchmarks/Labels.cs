using System.Globalization;
using Engine;
using Engine.Lettering;
using Topten.RichTextKit;

namespace Benchmarks;

/// <summary>A short label that counts up, set by the engine and by the bare library.</summary>
internal sealed class Labels(Host host)
{
    private const float Size = 28;

    private readonly Style _style = new() { FontFamily = "M PLUS 1", FontWeight = 900, FontSize = Size };
    private int _count = 10_000;

    private string Next => (++_count).ToString("N0", CultureInfo.InvariantCulture);

    public void Set() => host.Texts.Set(new TextRequest(Next, Size));

    /// <summary>Only before the engine has set its first text: from then on the library knows the engine's fonts.</summary>
    public void SetBare()
    {
        var block = new TextBlock();
        block.AddText(Next, _style);
        block.Layout();
    }
}
