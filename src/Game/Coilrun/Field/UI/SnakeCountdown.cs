using System.Collections;
using System.Globalization;
using System.Numerics;
using Engine;
using Engine.UI;

namespace Coilrun.Field;

/// <summary>Seconds that run out as a snake around them: first its body, from the tail, and last its head.</summary>
public sealed class SnakeCountdown : Component
{
    private const float CIRCLE_START_FILL_AMOUNT = 0.9f;
    private const float HEAD_START_FILL_AMOUNT = 0.382f;

    private Routine? _coCount;

    /// <summary>The body. Set by the template like the settings below.</summary>
    public Image Circle { get; init; } = null!;

    public Image Head { get; init; } = null!;

    /// <summary>Goes with the end of the body, if there is one.</summary>
    public Transform? Tail { get; init; }

    public Text Number { get; init; } = null!;

    /// <summary>Counts from the beginning.</summary>
    /// <param name="seconds">How long.</param>
    /// <param name="onOver">Called unless somebody stops it before.</param>
    public void Begin(float seconds, Action onOver)
    {
        Stop();
        _coCount = StartRoutine(Co_Count(seconds, onOver));
    }

    public void Stop() => _coCount?.Stop();

    private IEnumerator Co_Count(float seconds, Action onOver)
    {
        for (float elapsed = 0; elapsed < seconds; elapsed += Host.Clock.DeltaTime)
        {
            Show(elapsed / seconds);
            Number.Value = (seconds - elapsed).ToString("0", CultureInfo.InvariantCulture);
            yield return null;
        }

        Show(1);
        Number.Value = "0";
        onOver();
    }

    private void Show(float share)
    {
        Circle.Amount = MathF.Max(0, CIRCLE_START_FILL_AMOUNT - share);
        if (Tail is not null) Tail.LocalEuler = new Vector3(0, 0, -360 * Circle.Amount);
        Tail?.SceneObject.SetActive(Circle.Amount > 0);
        Head.Amount = HEAD_START_FILL_AMOUNT * Math.Clamp((1 - share) / (1 - CIRCLE_START_FILL_AMOUNT), 0, 1);
    }
}
