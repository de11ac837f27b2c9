/*
 * One text of a pool, used over and over. OnGenerate notes its colour, OnGet restores it and shows
 * the text, Init starts the rise and the fade, and OnReturn stops them and hides it.
 */
using Engine;
using Engine.Lettering;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>A text in the world that rises and fades.</summary>
public sealed class WorldTMP : Component, IPoolObject
{
    private Tween? _spawnSequence;
    private Color _originColor;

    public WorldText Tmp { get; init; } = null!;

    public IPoolBase? OwnPool { get; set; }

    public void Init(string text, Action? doneCallback)
    {
        SetText(text);
        var chance = Host.Chance;
        // The rise is a multiple of the starting height: from 2 it ends between 5 and 10. The
        // position must therefore be set before Init.
        float y = Transform.Position.Y;
        _spawnSequence = new Sequence()
            .Append(this.MoveYTo(y * chance.Range(2.5f, 5f), chance.Range(0.3f, 0.8f)).Ease(EEase.OutExpo))
            .Append(Tmp.FadeTo(0, chance.Range(0.1f, 0.3f)).Ease(EEase.Linear))
            .OnDone(() => doneCallback?.Invoke());
    }

    public void SetText(string text) => Tmp.Value = text;

    public void OnGenerate() => _originColor = Tmp.Color;

    public void OnGet()
    {
        // The last fade left it transparent.
        Tmp.Color = _originColor;
        SceneObject.SetActive(true);
    }

    public void OnReturn()
    {
        _spawnSequence?.Stop();
        _spawnSequence = null;
        SceneObject.SetActive(false);
    }

    public void OnTerminate()
    {
    }
}
