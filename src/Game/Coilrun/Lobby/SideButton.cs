using System.Collections;
using System.Numerics;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Core;
using Ostrel.UI;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>A button at the side of the lobby, by which one feature is entered.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class SideButton : Component, IOpenButton
{
    private const string UnlockState = "Unlock";
    private const float UnlockTime = 1; // seconds
    private const float ScreenEdge = 6; // units that stay free beside a name

    private RectTransform? _home;

    /// <summary>None for a button whose view writes its name itself.</summary>
    [Names("text")]
    public string? Title { get; init; }

    /// <summary>How many things wait behind it.</summary>
    public int Count { get; init; }

    public Text Caption { get; init; } = null!;

    public Transform Holder { get; init; } = null!;

    public Image Cover { get; init; } = null!;

    public Transform Glow { get; init; } = null!;

    public Button Body { get; init; } = null!;

    public RedDot Dot { get; init; } = null!;

    /// <summary>Lets the dot appear only after the button.</summary>
    public CanvasGroup DotGroup { get; init; } = null!;

    /// <summary>A little show of its own on the picture, which ends where it rests. None only waits.</summary>
    public Animator? UnlockShow { get; init; }

    public SceneObject GO => SceneObject;

    public RectTransform RTF => (RectTransform)Transform;

    public Transform Icon => Holder;

    public Image Mask => Cover;

    public Transform Gradation => Glow;

    Transform IOpenButton.Title => Caption.Transform;

    public CanvasGroup CanvasGroup => Get<CanvasGroup>()!;

    public void BeforeOpen()
    {
        Transform.LocalScale = Glow.LocalScale = Vector3.Zero;
        Glow.SceneObject.SetActive(true);
        Caption.Transform.LocalScale = new Vector3(0, 1, 1);
        DotGroup.Alpha = 0;
        CanvasGroup.Alpha = 1;
        // The whole group, because a button that is off by itself looks pale.
        CanvasGroup.IsInteractable = false;
        Cover.SceneObject.SetActive(true);
        Cover.Color = Color.White;
    }

    public void AfterOpen()
    {
        CanvasGroup.IsInteractable = true;
        Glow.SceneObject.SetActive(false);
        Cover.SceneObject.SetActive(false);
        DotGroup.Alpha = 1;
    }

    public void Open(bool immediate, Action doneCallback)
    {
        // The lobby waits for the call, also when the button is gone by then.
        if (immediate || App.Coroutine(Co_Unlock(doneCallback)) is null) doneCallback();
    }

    public void ShowGuide(bool force, Action? guideCallback = null)
    {
    }

    protected override void OnCreated()
    {
        if (Title is not null) Caption.Locale = Title;
        Dot.Show(Count);
    }

    protected override void Start() => _home = GetInParents<HomeView>()?.Transform as RectTransform;

    // A long name moves aside before the edge of the screen would cut it.
    protected override void Update()
    {
        if (_home is null) return;
        float room = MathF.Max(0, ((_home.Size.X - Caption.Place.Size.X) / 2) - ScreenEdge);
        float middle = _home.InverseTransformPoint(Transform.Position).X - _home.Rect.Center.X;
        Caption.Place.AnchoredPosition = Caption.Place.AnchoredPosition with { X = Math.Clamp(middle, -room, room) - middle };
    }

    private IEnumerator Co_Unlock(Action done)
    {
        UnlockShow?.Play(UnlockState);
        yield return CoroutineUtil.WaitForSeconds(UnlockTime);
        done();
    }
}
