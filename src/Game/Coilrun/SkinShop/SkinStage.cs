using System.Collections;
using Coilrun.Preview;
using Coilrun.Skin;
using Coilrun.Util;
using Engine;
using Engine.Content;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.SkinShop;

/// <summary>Where a skin has its moment: a snake that wears it moves on a plate, in the colours of its grade and with its name.</summary>
[OwnPlace(typeof(AreaTransform))]
public sealed class SkinStage : Component
{
    private const string PATH_SKIN_PRIVIEW = "Preview/SkinPreview_Moving";
    private const float DyeTime = 0.2f; // seconds, as all below
    private const float HaloTime = 0.4f;
    private const float TitleTime = 0.5f;
    private const float SnakeTime = 0.6f;
    private const float BeforeButtons = 0.5f;
    private const float ButtonTime = 0.25f;
    private const float ButtonScale = 0.7f;
    private const float KnownScale = 0.94f; // of a snake that stood on another stage, where there was less room

    private SkinPreview? _skinPreview;
    private bool _isKnown;

    /// <summary>Set by the template like what follows.</summary>
    public Box Ground { get; init; } = null!;

    public Image Plate { get; init; } = null!;

    /// <summary>Set by the view that holds the stage, like the next one.</summary>
    public GradeChip? Grade { get; init; }

    /// <summary>None where the view names the skin elsewhere.</summary>
    public Text? SkinName { get; init; }

    /// <summary>Puts another snake on the plate.</summary>
    /// <param name="skin">What it wears.</param>
    /// <param name="picture">Shows the snake. It stays empty when the preview is missing.</param>
    public void Show(SkinItem skin, RawImage picture)
    {
        Prepare(skin);
        _skinPreview ??= OpenPreview();
        if (_skinPreview is null) return;
        picture.Texture = _skinPreview.RT;
        _skinPreview.RefreshSkin(skin);
    }

    /// <summary>Takes over, before <see cref="Show"/>, the snake that the player has just seen on another one. It goes on with what it does.</summary>
    public void GoOnFrom(SkinStage other)
    {
        if (other.IsGone() || other._skinPreview.IsGone()) return;
        (_skinPreview, other._skinPreview) = (other._skinPreview, null);
        _skinPreview.Transform.SetParent(Transform, keepWorldPlace: true);
        Ground.Color = other.Ground.Color;
        _isKnown = true;
    }

    /// <summary>Takes the colours for a skin, before it is seen.</summary>
    public void Prepare(SkinItem skin)
    {
        string paint = skin.Grade.ToString().ToLowerInvariant();
        var theme = Host.Content.Theme;
        var ground = theme.FindColor($"stage-{paint}") ?? Color.White;
        if (_skinPreview is null) Ground.Color = ground;
        else Ground.ColorTo(ground, DyeTime);
        Plate.Color = theme.Find<Paint>(paint)?.Light ?? Color.White;
        Grade?.Show(skin.Grade);
        if (SkinName is not null) SkinName.Locale = skin.Name;
    }

    /// <summary>Light, title and snake spring up one after another. Then the buttons can be pressed.</summary>
    public IEnumerator Co_Reveal(Animator animator, Transform halo, Transform title, Transform picture, CanvasGroup buttons)
    {
        (halo.LocalScale, title.LocalScale, picture.LocalScale) = (default, new(0, 1, 1), _isKnown ? new(KnownScale) : default);
        if (SkinName is not null) SkinName.Transform.LocalScale = default;
        (buttons.Alpha, buttons.IsInteractable, buttons.BlocksPointer) = (0, false, false);
        animator.Play("Show");
        yield return null;
        while (!_isKnown && animator.NormalizedTime < 1) yield return null;
        halo.ScaleTo(1, HaloTime).Ease(EEase.OutBack);
        title.ScaleTo(1, TitleTime).Ease(EEase.OutBack);
        picture.ScaleTo(1, SnakeTime).Ease(EEase.OutBack);
        SkinName?.ScaleTo(1, SnakeTime).Ease(EEase.OutBack);
        yield return CoroutineUtil.WaitForSeconds(BeforeButtons);
        (buttons.Alpha, buttons.IsInteractable, buttons.BlocksPointer) = (1, true, true);
        buttons.Transform.LocalScale = new(ButtonScale);
        buttons.ScaleTo(1, ButtonTime).Ease(EEase.OutBack);
    }

    /// <summary>Takes the snake away, for a view that stays.</summary>
    public void Release()
    {
        _skinPreview?.Release();
        _skinPreview = null;
    }

    private SkinPreview? OpenPreview()
    {
        var preview = ObjectUtil.LoadAndInstantiate<SkinPreview>(PATH_SKIN_PRIVIEW, Transform);
        if (preview is null) Host.Log.Error("스킨 프리뷰가 없습니다.");
        else SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Offer_Skin_Preview);
        return preview;
    }
}
