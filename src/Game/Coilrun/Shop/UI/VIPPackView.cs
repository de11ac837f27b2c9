namespace Coilrun.Shop.UI;

/// <summary>The membership. It leaves the shop once the player has it.</summary>
public sealed class VIPPackView : FeaturedPackView
{
    private Action? _onPurchaseCompleted;

    public void SetOnPurchaseCompleted(Action callback) => _onPurchaseCompleted = callback;

    protected override void ShowStatus(EPurchaseStatus status)
    {
        base.ShowStatus(status);
        if (status != EPurchaseStatus.Purchased) return;
        SceneObject.SetActive(false);
        _onPurchaseCompleted?.Invoke();
    }
}
