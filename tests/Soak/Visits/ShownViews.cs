using Engine;
using Ostrel.UIv2;

namespace Soak.Visits;

/// <summary>Knows which views have shown, and which never did.</summary>
internal sealed class ShownViews
{
    private const string ForDevelopers = "only developers see it";
    private const string Example = "shows developers how to write one";
    private const string Unused = "nothing in the game leads to it";

    // With the reason why nobody has to meet them.
    private static readonly Dictionary<string, string> Excused = new()
    {
        ["AdTestUI"] = ForDevelopers,
        ["AutoPlayView"] = ForDevelopers,
        ["Ostrel/LogView"] = ForDevelopers,
        ["Profile/FrameCheat"] = ForDevelopers,
        ["Ads/DISWPSampleView"] = Example,
        ["SessionEvent/Sample/SampleButton"] = Example,
        ["SessionEvent/Sample/SampleView"] = Example,
        ["Setting/SupportView"] = "there is no address to write to",
        ["AppleRefundHelpPopup/AppleRefundHelpPopupView"] = "the way to it begins in the support screen",
        ["Progress/ProgressRewardButton_SkinSlot"] = "no stage gives such a reward",
        ["SkinSlot/SkinSlotPanel_VIP"] = "no stage deals such a skin",
        ["QV_UpdateNotifyPopup/UpdateNotifyPopupView"] = Unused,
        ["Field/UI/GameOverView"] = Unused,
        ["Nation/NationField"] = Unused,
        ["Nation/NationSelectButton"] = Unused,
        ["Nation/NationSelectView"] = Unused,
        ["SessionEvent/Piggybank/PiggybankHUD"] = Unused,
        ["Util/AdBreakCountView"] = Unused,
        ["Util/CountDownView"] = Unused,
    };

    private readonly HashSet<(Type View, string? Template)> _shown = [];

    public int Count => _shown.Count;

    /// <summary>To be called after every frame: some show only for one when the game plays itself.</summary>
    public void Look(Host host)
    {
        foreach (var view in host.Canvases.FindActive<UIBase>()) _shown.Add((view.GetType(), view.SceneObject.Template));
    }

    /// <param name="template">The name of its file.</param>
    public bool HasShown(string template) => _shown.Any(view => view.Template == template);

    /// <summary>The templates of all views that should have shown and never did.</summary>
    public IEnumerable<string> FindUnseen(Host host) => host.Content.PathsOf(typeof(SceneObject))
        .Where(path => !Excused.ContainsKey(path) && !path.StartsWith("Cheat", StringComparison.Ordinal))
        .Where(path => host.Content.Get<SceneObject>(path)?.Get<UIBase>() is { } view && !_shown.Contains((view.GetType(), Path.GetFileName(path))));
}
