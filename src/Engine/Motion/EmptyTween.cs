namespace Engine.Motion;

/// <summary>Moves nothing: a moment at which something is called.</summary>
internal sealed class EmptyTween(Host host) : Tween(host, 0, EEase.Linear)
{
    private protected override void ShowStart()
    {
    }

    private protected override void Show(long run, float progress, ELoop loop)
    {
    }
}
