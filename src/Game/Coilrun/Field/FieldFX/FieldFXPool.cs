/*
 * Lends out pooled effects by type, places and colours them, and takes them back. Spawn and
 * SpawnShieldFX start a timer that returns the effect after its LifeTime, while whoever uses Get
 * or Attach has to call Return. Two limits hold back crowds: one time stamp shared by all unforced
 * effects of TrySpawnFX, and one for each owner of a shield. The ink methods bypass both and test
 * at most whether the place is in view.
 */
using System.Collections;
using System.Numerics;
using Engine;
using Engine.Particles;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>Shows effects on the arena, and keeps a crowd of them from covering it.</summary>
public sealed class FieldFXPool : SingletonBase<FieldFXPool>
{
    private const string PATH_FIELD_FX = "Field/FieldFX";
    private const string PATH_CONFIG = "Field/FieldFX/InkColorConfig";
    private const float EFFECT_INTERVAL = 0.05f; // seconds, for all unforced effects together
    private const float SHIELD_FX_INTERVAL = 0.1f; // seconds, for each protected snake

    private static readonly Gradient NoGradient = Color.White;

    private readonly TypedPool<EFieldFXType, FieldFX> _pool = new(PATH_FIELD_FX, "FieldFXPoolTF", fx => fx.Type);
    private readonly Dictionary<EColorType, Color> _colorDict = [];
    private readonly Dictionary<EColorType, Gradient> _gradientDict = [];
    private readonly Dictionary<Component, double> _lastShieldFXTimeDict = [];
    /// <summary>
    /// Lets the first unforced effect through, whatever the clock shows.
    /// </summary>
    private double _lastSpawnTime = double.NegativeInfinity;

    public FieldFXPool()
    {
        // Without the config both dictionaries stay empty: effects still appear, but stains start
        // black and keep the white gradient.
        if (Host.Current.Content.Get<InkColorConfig>(PATH_CONFIG) is not { } config)
        {
            Host.Current.Log.Error(PATH_CONFIG + "에 프리팹이 없습니다.");
            return;
        }

        // The first entry for a colour type wins; a later duplicate is ignored without an error.
        foreach (var set in config.ColorSetList) _colorDict.TryAdd(set.ColorType, set.Color);
        foreach (var set in config.GradientSetList) _gradientDict.TryAdd(set.ColorType, set.Gradient);
    }

    private static double Now => Host.Current.Clock.Time;

    /// <summary>Hangs an effect on something that carries it.</summary>
    public static void Place(FieldFX effect, Transform parent, Vector3 localPosition, Quaternion localRotation, float localScale)
    {
        // The parent comes first, because the three values that follow are relative to it.
        effect.Transform.SetParent(parent, keepWorldPlace: false);
        effect.Transform.LocalPosition = localPosition;
        effect.Transform.LocalRotation = localRotation;
        effect.Transform.LocalScale = new Vector3(localScale);
    }

    public FieldFX? Get(EFieldFXType type) => _pool.Get(type);

    /// <summary>An effect that stays on its carrier until it is returned.</summary>
    public FieldFX? Attach(EFieldFXType type, Transform parent, Vector3 localPosition, Quaternion localRotation, float localScale)
    {
        var effect = Get(type);
        if (effect is not null) Place(effect, parent, localPosition, localRotation, localScale);
        return effect;
    }

    public void Return(FieldFX? fx)
    {
        // Takes null as well, so the result of Get or Attach can be handed back unchecked.
        if (!fx.IsGone()) _pool.Return(fx.Type, fx);
    }

    public void ReturnAll()
    {
        // The keys are components of the match, and this is where they are let go.
        _lastShieldFXTimeDict.Clear();
        _pool.ReturnAll();
    }

    /// <summary>Shows an effect for its lifetime.</summary>
    public FieldFX? Spawn(EFieldFXType type, Vector3 position, Vector3 scale, Quaternion rotation)
    {
        if (Get(type) is not { } effect) return null;
        effect.Transform.Position = position;
        effect.Transform.LocalScale = scale;
        effect.Transform.Rotation = rotation;
        App.Coroutine(Co_ReturnLater(effect));
        return effect;
    }

    public void TrySpawnFX(EFieldFXType type, Vector3 position, Vector3 scale, bool force) =>
        TrySpawnFX(type, force, position, scale, Quaternion.Identity);

    /// <summary>Shows an effect where one can see it, unless another one has just begun. Forced ones always come.</summary>
    public void TrySpawnFX(EFieldFXType type, bool force, Vector3 position, Vector3 scale, Quaternion rotation)
    {
        if (!force)
        {
            // The stamp is set only after both tests, so an effect out of view doesn't use up the
            // interval. After one shown at 10.00, another at 10.03 is dropped and one at 10.06
            // comes. Forced effects neither read nor set the stamp.
            if (Now < _lastSpawnTime + EFFECT_INTERVAL || !CameraManager.Instance.IsInViewport(position)) return;
            _lastSpawnTime = Now;
        }

        Spawn(type, position, scale, rotation);
    }

    /// <summary>A stain in a snake's colour.</summary>
    public void SpawnInk(EColorType colorType, Vector3 position, Vector3 scale, bool kill)
    {
        var type = kill ? EFieldFXType.Kill : EFieldFXType.Ink;
        var ink = Spawn(type, position + new Vector3(0, 0.2f, 0), scale, Quaternion.Identity);
        // Both colours are set at each use, since FieldFX doesn't reset them when it goes back to
        // the pool.
        ink?.ChangeStartColor(GetStartColor(colorType));
        ink?.ChangeColorOverLifetime(GetColorGradient(colorType));
    }

    public void TrySpawnInk(EColorType colorType, Vector3 position, Vector3 scale, bool kill)
    {
        if (CameraManager.Instance.IsInViewport(position)) SpawnInk(colorType, position, scale, kill);
    }

    public void TrySpawnInkOnDead(EColorType colorType, Vector3 position, Vector3 scale)
    {
        // SpawnInk adds 0.2 to the height, so the two stains lie at 0.32 and 0.4, the larger one
        // on top. The height of the given position is dropped.
        TrySpawnInk(colorType, position with { Y = 0.12f }, scale * 3, kill: false);
        TrySpawnInk(colorType, position with { Y = 0.2f }, scale * 9, kill: true);
    }

    public Color GetColor(EColorType colorType) => _colorDict.GetValueOrDefault(colorType, Color.Black);

    public Gradient GetStartColor(EColorType colorType) => GetColor(colorType);

    public Gradient GetColorGradient(EColorType colorType) => _gradientDict.GetValueOrDefault(colorType, NoGradient);

    /// <summary>Lights up the shield of a protected snake where it was touched.</summary>
    public void SpawnShieldFX(Component owner, Transform otherTF)
    {
        if (_lastShieldFXTimeDict.TryGetValue(owner, out double last) && Now < last + SHIELD_FX_INTERVAL) return;
        // Keyed by the protected snake, not by what touched it: several touches within 0.1 seconds
        // light up once, while another snake's shield is not held back.
        _lastShieldFXTimeDict[owner] = Now;
        if (Attach(EFieldFXType.Shield, otherTF, new Vector3(0, 2, 0), Quaternion.Identity, 1) is not { } effect) return;
        // Attach sets the rotation relative to the carrier; this one is in world space, so the
        // effect starts upright however the carrier is turned.
        effect.Transform.Rotation = Quaternion.Identity;
        App.Coroutine(Co_ReturnLater(effect));
    }

    private IEnumerator Co_ReturnLater(FieldFX effect)
    {
        // If the effect went back early and was lent again, Life has gone from, say, 4 to 5, and
        // this timer leaves it alone.
        int life = effect.Life;
        yield return CoroutineUtil.WaitForSeconds(effect.LifeTime);
        if (effect.Life == life) Return(effect);
    }
}
