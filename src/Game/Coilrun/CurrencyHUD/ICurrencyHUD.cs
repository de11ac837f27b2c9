using Engine;

namespace Coilrun.CurrencyHUD;

/// <summary>A counter in the row at the top.</summary>
public interface ICurrencyHUD
{
    ECurrencyHUDType Type { get; }

    SceneObject GO { get; }

    Transform TF => GO.Transform;

    void AddOnClickShortcut(Action onClick);

    void RemoveOnClickShortcut(Action onClick);

    void EnableShortcut(bool isEnable);
}
