using Engine;
using Engine.Content;
using Engine.Overlay;
using Engine.UI;
using Ostrel.Statics;

namespace Ostrel.UI;

/// <summary>A button with its price on it, in the colour and with the picture of what is paid; pale with red figures while it is too dear.</summary>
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

    /// <summary>Shows the picture of what is paid, or nothing for what has none.</summary>
    internal static void ShowIcon(Image icon, ECurrencyType currency)
    {
        string? picture = currency switch
        {
            ECurrencyType.Coin => "Icons/coin",
            ECurrencyType.Gem => "Icons/gem",
            ECurrencyType.RV => "Icons/video",
            ECurrencyType.Apple => "Icons/apple",
            _ => null,
        };
        icon.Picture = picture is null ? null : icon.Host.Content.Get<Picture>(picture);
        icon.SceneObject.SetActive(picture is not null);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Refresh();
    }

    private void Refresh()
    {
        string paint = IsTooDear ? "quiet" : PaintOf(Currency);
        var theme = Host.Content.Theme;
        // A template that gives it a style of its own keeps that.
        if (Style == _own) Style = _own = theme.Find<ButtonStyle>(Size.Length > 0 ? $"{paint}-{Size}" : paint);
        ShowIcon(Icon, Currency);
        Icon.Fill = Currency == ECurrencyType.Coin ? Color.White : null;
        if (Price.Length > 0) Amount.Value = Price;
        else Amount.Locale = LocaleKey.FREE;
        Amount.Style = IsTooDear && Style is { } style ? style.Text with { Color = theme.FindColor("danger-edge") ?? Color.Black } : null;
    }

    private static string PaintOf(ECurrencyType currency) => currency switch
    {
        ECurrencyType.Coin => "gold",
        ECurrencyType.Gem or ECurrencyType.Apple => "go",
        ECurrencyType.RV => "video",
        _ => "sky",
    };
}
