using System.Numerics;
using Engine.Overlay;
using Ostrel.Statics;

namespace Coilrun.Setting;

/// <summary>What the settings screen shows, and what it tells.</summary>
public sealed record SettingViewContext
{
    public required Func<bool> IsSoundActive { get; init; }

    public required Func<bool> IsHapticActive { get; init; }

    public required Action<bool> ActiveSound { get; init; }

    public required Action<bool> ActiveHaptic { get; init; }

    /// <summary>A flag for each language to choose from.</summary>
    public required IReadOnlyList<Picture?> Flags { get; init; }

    /// <summary>Told the number of the chosen flag.</summary>
    public required Action<int> ChangeLanguage { get; init; }

    /// <summary>None while nobody answers.</summary>
    public required Action? Support { get; init; }

    public required Func<ESocialPlatform, bool> HasChannel { get; init; }

    public required Func<ESocialPlatform, bool> CheckSnsCompleted { get; init; }

    /// <summary>Told where on the canvas the coins fly from.</summary>
    public required Action<ESocialPlatform, Vector3> ClickSNS { get; init; }

    public required Action HideView { get; init; }

    /// <summary>The game's version.</summary>
    public required string Version { get; init; }
}
