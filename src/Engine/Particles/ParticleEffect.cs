using Engine.Overlay;
using Engine.UI;

namespace Engine.Particles;

/// <summary>Lets particles come out of its object. It begins by itself when the object is activated.</summary>
public sealed class ParticleEffect : Component
{
    private ParticleRecipe? _recipe;
    private Emitter[] _emitters = [];
    private Gradient? _startColor;
    private Gradient? _colorOverLife;

    public ParticleRecipe? Recipe
    {
        get => _recipe;
        set
        {
            _recipe = value;
            _emitters = [.. (value?.Emitters ?? []).Select(MakeEmitter)];
            if (IsActiveAndEnabled && PlaysAtOnce) Play();
        }
    }

    /// <summary>Begins whenever the object is activated, without a call.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>1 is the usual speed.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The colours of new particles in place of the recipe's: each takes one from somewhere along them.</summary>
    public Gradient? StartColor
    {
        get => _startColor;
        set
        {
            _startColor = value;
            foreach (var emitter in _emitters) emitter.Color = value;
        }
    }

    /// <summary>What multiplies every particle's colour from its birth to its end, in place of the recipe's.</summary>
    public Gradient? ColorOverLife
    {
        get => _colorOverLife;
        set
        {
            _colorOverLife = value;
            foreach (var emitter in _emitters) emitter.ColorOverLife = value;
        }
    }

    public ReadOnlySpan<Emitter> Emitters => _emitters;

    /// <summary>True while new particles come.</summary>
    public bool IsPlaying
    {
        get
        {
            foreach (var emitter in _emitters)
                if (emitter.IsEmitting) return true;
            return false;
        }
    }

    /// <summary>True while there is anything to see or still to come.</summary>
    public bool IsAlive
    {
        get
        {
            foreach (var emitter in _emitters)
                if (emitter.IsEmitting || emitter.Living.Length > 0) return true;
            return false;
        }
    }

    /// <summary>Lets new particles come, from the beginning of the effect; one that plays already goes on.</summary>
    public void Play()
    {
        if (IsPlaying) return;
        foreach (var emitter in _emitters) emitter.Begin();
    }

    /// <summary>No new particles; those that live end in their own time.</summary>
    public void Stop()
    {
        foreach (var emitter in _emitters) emitter.End();
    }

    /// <summary>Takes all particles away and begins anew.</summary>
    public void Restart()
    {
        Reset();
        Play();
    }

    /// <summary>Takes all particles away and stops.</summary>
    public void Reset()
    {
        Stop();
        foreach (var emitter in _emitters) emitter.Clear();
    }

    protected override void OnCreated()
    {
        // The copy of a living object has got it already.
        if (Transform is RectTransform && Get<UIParticle>() is null) SceneObject.Add<UIParticle>();
        if (Transform is not RectTransform && Get<WorldParticles>() is null) SceneObject.Add<WorldParticles>();
    }

    protected override void OnEnabled()
    {
        if (PlaysAtOnce) Play();
    }

    protected override void OnDisabled() => Reset();

    protected override void LateUpdate()
    {
        float seconds = Host.Clock.DeltaTime * Speed;
        foreach (var emitter in _emitters) emitter.Advance(seconds, Transform);
    }

    private Emitter MakeEmitter(EmitterRecipe recipe) =>
        new(recipe, Host.Get<EffectChance>().Chance)
        {
            Color = _startColor,
            ColorOverLife = _colorOverLife,
            Pictures = [.. recipe.Pictures.Select(path => FindPicture(recipe, path)).OfType<Picture>()],
        };

    private Picture? FindPicture(EmitterRecipe recipe, string path)
    {
        var picture = Host.Content.Get<Picture>(path);
        if (picture is null) Host.Log.Error($"{_recipe?.Name}: '{recipe.Name}' shows the picture \"{path}\", which does not exist");
        return picture;
    }
}
