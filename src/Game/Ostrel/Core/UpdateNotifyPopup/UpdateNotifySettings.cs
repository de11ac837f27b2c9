using Engine;

namespace Ostrel.Core;

/// <summary>Which popup a game shows for <see cref="UpdateNotifyHelper"/>.</summary>
public sealed class UpdateNotifySettings : Component
{
    public string ViewPrefabPath { get; init; } = "QV_UpdateNotifyPopup/UpdateNotifyPopupView";
}
