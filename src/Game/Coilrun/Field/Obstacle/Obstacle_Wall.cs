using System.Collections;
using System.Numerics;
using Coilrun.Snake;
using Coilrun.Util;
using Engine;
using Engine.Contacts;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>Turns every snake away that runs into it. The player shines through while he is behind it.</summary>
public sealed class Obstacle_Wall : ObstacleBase
{
    private const float FADE_DURATION = 0.3f; // seconds
    private const float FADE_OUT_ALPHA = 0.3f;
    private const float Shelter = 10; // length of the ground behind it that it may hide

    private readonly HashSet<Collider> _hidden = [];
    private Material[] _materials = [];
    private Color[] _idleColors = [];
    private Routine? _coFade;
    private float _faded; // 0 is solid, 1 as clear as it gets

    public override EObstacleType Type => EObstacleType.Wall;

    protected override void OnInit()
    {
        // Its own, so that fading it fades no other wall.
        _materials = [.. SceneObject.GetAllInChildren<Model>().Select(static model => model.Material = model.Material.Copy())];
        _idleColors = [.. _materials.Select(static material => material.Color)];
        CreateFadeStrip();
    }

    protected override void OnEnter(Collider my, Collider other)
    {
        if (SnakePart.Identify(other) is { Type: EPartType.Head } head) head.OnEnterObstacle(Type, my);
    }

    // The camera looks from the near side, so what it hides lies on the far one.
    private void CreateFadeStrip()
    {
        var strip = new SceneObject("invoker_fade", Transform, active: false) { Layer = ObjectLayer.Obstacle };
        strip.Transform.LocalPosition = new Vector3(0, 0, (Size.Y * BASE_UNIT_LENGTH / 2) + (Shelter / 2));
        strip.Transform.LocalScale = new Vector3(Size.X * BASE_UNIT_LENGTH, 10, Shelter);
        strip.Add<BoxCollider>();
        strip.Add<ColliderInvoker>().Init(FadeIn, FadeOut);
        strip.SetActive(true);
    }

    private void FadeIn(Collider my, Collider other)
    {
        if (SnakePart.Identify(other) is not { BaseType: ESnakeType.Player } || !_hidden.Add(other) || _hidden.Count > 1) return;
        FadeTo(1);
    }

    // A part that was cut off meanwhile belongs to nobody any more.
    private void FadeOut(Collider my, Collider other)
    {
        if (_hidden.Remove(other) && _hidden.Count == 0) FadeTo(0);
    }

    private void FadeTo(float target)
    {
        _coFade?.Stop();
        // Hidden for the duel, it is only left by those who were behind it.
        if (!SceneObject.ActiveInHierarchy) Show(target);
        else _coFade = StartRoutine(Co_Fade(_faded, target));
    }

    private IEnumerator Co_Fade(float from, float to)
    {
        for (float elapsed = 0; elapsed < FADE_DURATION; elapsed += Host.Clock.DeltaTime)
        {
            Show(float.Lerp(from, to, AnimationCurveHelper.Preset.EaseOut.Evaluate(elapsed / FADE_DURATION)));
            yield return null;
        }

        Show(to);
    }

    private void Show(float faded)
    {
        _faded = faded;
        for (int i = 0; i < _materials.Length; i++)
            _materials[i].Color = _idleColors[i].WithAlpha(float.Lerp(_idleColors[i].A, FADE_OUT_ALPHA, faded));
    }
}
