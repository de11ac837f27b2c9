using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Ostrel.UI;

/// <summary>A button with its price on it, in the colour and with the picture of what is paid.</summary>
public sealed class PriceButton : Button
{
    private ButtonStyle? _own;

    /// <summary>Anything without a picture of its own, such as money, shows only the price.</summary>
    public ECurrencyType Currency { get; set; }

    /// <summary>As it is to be read: "1.23K", "$0.99", "1/3". Without one it is free.</summary>
    public string Price { get; set; } = "";

    /// <summary>The player has less: he may press it all the same, and is told where to get more.</summary>
    public bool IsTooDear { get; set; }

    /// <summary>A size of the theme's buttons, such as "large" or "small"; empty for the usual one.</summary>
    public string Size { get; init; } = "";

    public Image Icon { get; init; } = null!;

    public Text Amount { get; init; } = null!;

    public void Show(ECurrencyType currency, string price, bool isTooDear = false)
    {
        (Currency, Price, IsTooDear) = (currency, price, isTooDear);
        Refresh();
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    private void Refresh()
    {
        var (paint, picture) = LookOf(Currency);
        var theme = Host.Content.Theme;
        // A template that gives it a style of its own keeps that.
        if (Style == _own) Style = _own = theme.Find<ButtonStyle>(Size.Length > 0 ? $"{paint}-{Size}" : paint);
        Icon.Picture = picture is null ? null : Host.Content.Get<Picture>(picture);
        Icon.SceneObject.SetActive(picture is not null);
        Icon.Fill = Currency == ECurrencyType.Coin ? Color.White : null;
        if (Price.Length > 0) Amount.Value = Price;
        else Amount.Locale = LocaleKey.FREE;
        Amount.Style = IsTooDear && Style is { } style
            ? style.Text with { Color = theme.FindColor("danger-edge") ?? Color.Black, Rim = Color.White }
            : null;
    }

    private static (string Paint, string? Picture) LookOf(ECurrencyType currency) => currency switch
    {
        ECurrencyType.Coin => ("gold", "Icons/coin"),
        ECurrencyType.Gem => ("go", "Icons/gem"),
        ECurrencyType.RV => ("video", "Icons/video"),
        ECurrencyType.Apple => ("go", "Icons/apple"),
        _ => ("sky", null),
    };
}
