using Engine;
using Ostrel.Statics;

namespace Coilrun.Lobby;

/// <summary>The bar at the bottom of the lobby: its tabs from left to right.</summary>
public sealed class MenuButtonConfig : Component
{
    public IReadOnlyList<MenuButtonData> MenuButtonDataList => SceneObject.GetAllInChildren<MenuButtonData>();

    public MenuButtonData? Find(ELobbyButtonType type) => MenuButtonDataList.FirstOrDefault(data => data.Type == type);
}
