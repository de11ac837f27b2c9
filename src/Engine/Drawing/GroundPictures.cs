namespace Engine.Drawing;

/// <summary>The pictures of the grounds that showed last. They are computed beside the game.</summary>
internal sealed class GroundPictures(SlowWork work)
{
    // A ground that turns into another needs two, what covers the game a third.
    private const int KeptOrnaments = 4;

    // The one that was needed last stands last.
    private readonly List<(GroundOrnament Ornament, GroundPicture Picture)> _ornaments = [];
    private GroundPicture? _shores;

    public GroundPicture Shores => _shores ??= Begin(Shoreline.NewPicture(), Shoreline.Draw);

    public GroundPicture Find(GroundOrnament ornament)
    {
        int last = _ornaments.Count - 1, place = last;
        while (place >= 0 && _ornaments[place].Ornament != ornament) place--;
        if (place >= 0 && place == last) return _ornaments[last].Picture;

        var found = place >= 0 ? _ornaments[place] : (ornament, Begin(ornament.NewPicture(), ornament.Draw));
        if (place >= 0) _ornaments.RemoveAt(place);
        else if (_ornaments.Count == KeptOrnaments) ForgetOldest();
        _ornaments.Add(found);
        return found.Item2;
    }

    public void Release()
    {
        _shores?.Release();
        foreach (var (_, picture) in _ornaments) picture.Release();
    }

    private void ForgetOldest()
    {
        _ornaments[0].Picture.Release();
        _ornaments.RemoveAt(0);
    }

    private GroundPicture Begin(GroundPicture picture, Action<GroundPicture, Span<byte>> draw)
    {
        work.Do(() => picture.Compute(draw));
        return picture;
    }
}
