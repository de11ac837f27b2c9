using System.Collections;
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Ostrel.UI.Popup;

/// <summary>Fades and scales the parts of a popup in and out.</summary>
public sealed class ShowHideDirector : Component
{
    private Action? _doneCallback;
    private bool _isSetToIsShown;

    public IReadOnlyList<CanvasGroup> CanvasGroupList { get; init; } = [];

    public IReadOnlyList<Widget> ImageList { get; init; } = [];

    public IReadOnlyList<Transform> Transforms { get; init; } = [];

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 0.25f;

    public Curve CurveForShow { get; init; } = Curve.From(EEase.OutBack);

    public Curve CurveForHide { get; init; } = Curve.From(EEase.InQuad);

    /// <summary>The curve for hiding gives the scale itself, from 0 to 1.</summary>
    public bool NormalizedProgress { get; init; }

    public bool IsShown { get; set; }

    /// <summary>Hides everything at once, ready to be shown.</summary>
    public void Init() => Put(0, 0);

    /// <summary>Does nothing, not even call back, when it is shown already or on its way there.</summary>
    public void Show(Action? doneCallback = null, bool isImmediately = false) => Direct(true, doneCallback, isImmediately);

    /// <inheritdoc cref="Show"/>
    public void Hide(Action? doneCallback = null, bool isImmediately = false) => Direct(false, doneCallback, isImmediately);

    private void Direct(bool isShown, Action? doneCallback, bool isImmediately)
    {
        if (_isSetToIsShown && IsShown == isShown) return;
        (_isSetToIsShown, IsShown) = (true, isShown);
        StopRoutines();
        // Whoever waited for the way that ends here hears of it before the new one begins.
        CallBack();
        _doneCallback = doneCallback;
        if (isImmediately || !SceneObject.ActiveInHierarchy) End();
        else StartRoutine(Co_Direct());
    }

    private IEnumerator Co_Direct()
    {
        for (float timer = 0; timer < Duration; timer += Host.Clock.DeltaTime)
        {
            float progress = timer / Duration;
            Move(progress, (IsShown ? CurveForShow : CurveForHide).Evaluate(progress));
            yield return null;
        }

        End();
    }

    private void End()
    {
        Move(1, 1);
        CallBack();
    }

    private void CallBack()
    {
        var done = _doneCallback;
        _doneCallback = null;
        done?.Invoke();
    }

    private void Move(float progress, float curved) =>
        Put(IsShown ? progress : 1 - progress, IsShown || NormalizedProgress ? curved : 1 - curved);

    private void Put(float alpha, float scale)
    {
        foreach (var group in CanvasGroupList) group.Alpha = alpha;
        foreach (var image in ImageList) image.SetAlpha(alpha);
        foreach (var item in Transforms) item.LocalScale = new Vector3(scale);
    }
}
