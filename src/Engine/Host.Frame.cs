namespace Engine;

/// <summary>The course of a frame. Its parts are methods of their own, so that each can be measured.</summary>
public sealed partial class Host
{
    private const double FrameLength = 1.0 / 60;

    /// <summary>One frame. While the app is paused nothing moves; under a cover only the cover does.</summary>
    public void Step(double seconds)
    {
        if (IsPaused || HasQuit) return;
        using var _ = Enter();
        if (_cover is not null) StepCover(seconds);
        // Once the cover is gone the game takes what it brought in the same frame: no moment is left to lose it.
        if (_cover is not null) return;
        Sense(seconds);
        Think();
        Animate();
        Follow();
        Show();
    }

    /// <summary>Steps through so many seconds of play, 60 frames a second.</summary>
    public void Run(double seconds)
    {
        long frames = (long)Math.Round(seconds / FrameLength);
        for (long i = 0; i < frames; i++) Step(FrameLength);
    }

    /// <summary>Fills the draw list with what shows now, for a picture of a run whose frames aren't drawn.</summary>
    public void Draw()
    {
        using var _ = Enter();
        Scenery.Draw(DrawList);
        Canvases.Draw(DrawList.Overlay);
    }

    /// <summary>What the clocks, the player and the contacts bring.</summary>
    internal void Sense(double seconds)
    {
        Clock.Advance(seconds);
        Routines.BeginFrame();
        RunPosted();
        Pointer.Pass();
        Contacts.Pass();
        Routines.PassContacts();
    }

    /// <summary>The game decides and moves.</summary>
    internal void Think()
    {
        Frames.Start();
        Frames.Update();
        Routines.PassFrame();
    }

    internal void Animate()
    {
        Animators.Step();
        Tweens.Step();
    }

    /// <summary>Everything has moved: the game may look once more.</summary>
    internal void Follow()
    {
        Frames.Start();
        Frames.LateUpdate();
    }

    internal void Show()
    {
        Canvases.Arrange();
        if (_options.IsDrawn) Draw();
        Routines.PassEndOfFrame();
        CleanUp();
    }

    private void StepCover(double seconds)
    {
        _cover!.Step(seconds);
        if (!_cover.HasQuit) return;
        _cover.Dispose();
        _cover = null;
        Sounds.ComeUp();
        Tell(PauseChanged, false);
        SetFocus(true);
    }

    private void RunPosted()
    {
        for (int count = _posted.Count; count > 0 && _posted.TryDequeue(out var work); count--)
        {
            try
            {
                work();
            }
            catch (Exception e) when (Survives(e, null))
            {
            }
        }
    }

    private void CleanUp()
    {
        Frames.CloseGaps();
        foreach (var removed in _removed) removed.LetGo();
        _removed.Clear();
    }
}
