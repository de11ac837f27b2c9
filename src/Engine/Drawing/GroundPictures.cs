namespace Engine.Drawing;

/// <summary>The pictures of the grounds that showed last. They are computed beside the game.</summary>
internal sealed class GroundPictures(SlowWork work)
{
    // A ground that turns into another needs two, what covers the game a third.
    private const int KeptOrnaments = 4;

    private readonly List<(GroundOrnament Ornament, GroundPicture Picture)> _ornaments = [];
    private GroundPicture? _shores;

    public GroundPicture Shores => _shores ??= Begin(Shoreline.NewPicture(), Shoreline.Draw);

    public GroundPicture Find(GroundOrnament ornament)
    {
        if (_ornaments.Count > 0 && _ornaments[^1].Ornament == ornament) return _ornaments[^1].Picture;
        int known = _ornaments.FindIndex(one => one.Ornament == ornament);
        var found = known >= 0 ? _ornaments[known] : (ornament, Begin(ornament.NewPicture(), ornament.Draw));
        if (known >= 0 || _ornaments.Count == KeptOrnaments)
        {
            if (known < 0) _ornaments[0].Picture.Release();
            _ornaments.RemoveAt(Math.Max(known, 0));
        }

        _ornaments.Add(found);
        return found.Item2;
    }

    public void Release()
    {
        _shores?.Release();
        foreach (var (_, picture) in _ornaments) picture.Release();
    }

    private GroundPicture Begin(GroundPicture picture, Action<GroundPicture, Span<byte>> draw)
    {
        work.Do(() => picture.Compute(draw));
        return picture;
    }
}
