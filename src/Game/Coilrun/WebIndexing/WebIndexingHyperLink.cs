using Engine;
using Engine.UI;
using Ostrel.BuildTools;

namespace Coilrun.WebIndexing;

/// <summary>Follows the links of the text that it stands on. Those without an address lead nowhere.</summary>
public sealed class WebIndexingHyperLink : Component
{
    /// <summary>The player wants to know what public pages are.</summary>
    public event Action? PublicWebDataOnClickEvent;

    protected override void OnEnabled() => Get<Text>()!.LinkPressed += OnPressed;

    protected override void OnDisabled() => Get<Text>()!.LinkPressed -= OnPressed;

    private void OnPressed(string link)
    {
        if (link == "PWD") PublicWebDataOnClickEvent?.Invoke();
        else if (FindAddress(link) is { Length: > 0 } address) Host.Device.OpenLink(address);
    }

    private static string? FindAddress(string link) => link switch
    {
        "BD" => BuildSetting.WEB_INDEXING_URL,
        "BDPP" => BuildSetting.WEB_INDEXING_PRIVACY_URL,
        "BDEULA" => BuildSetting.WEB_INDEXING_LICENCE_URL,
        "BDLEARN" => BuildSetting.WEB_INDEXING_LEARN_URL,
        _ => null,
    };
}
