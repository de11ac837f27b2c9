using Engine;
using Engine.UI;
using Ostrel.BuildTools;

namespace Coilrun.Dev;

/// <summary>Makes a button open the developers' console. Players never see it.</summary>
public sealed class DevButton : Component
{
    public static void OnClick() => DevController.Show();

    protected override void OnCreated()
    {
        SceneObject.SetActive(BuildSetting.IS_DEV);
        Get<Button>()!.Clicked += static _ => OnClick();
    }
}
