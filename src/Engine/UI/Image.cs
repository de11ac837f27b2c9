using System.Numerics;
using Engine.Overlay;

namespace Engine.UI;

/// <summary>Shows a picture, whole or filled up to a share.</summary>
public class Image : Box
{
    // How much an icon shows on a button that is off.
    private const float OffAlpha = 0.45f;

    private Picture? _picture;
    private Button? _button;

    public Picture? Picture
    {
        get => _picture;
        set
        {
            if (_picture == value) return;
            _picture = value;
            MarkChanged();
        }
    }

    /// <summary>Left, bottom, right and top border that keep their size when the picture is stretched.</summary>
    public Vector4 Slice { get; set; }

    /// <summary>Fits the picture into its place instead of stretching it.</summary>
    public bool KeepsShape { get; set; } = true;

    /// <summary>How much of it shows, 0 to 1.</summary>
    public float Amount { get; set; } = 1;

    public EFill Method { get; set; }

    private float Sweep => Method == EFill.Counterclockwise ? -Math.Clamp(Amount, 0, 1) : Math.Clamp(Amount, 0, 1);

    /// <summary>Takes the size in which the picture was drawn.</summary>
    public void SetNativeSize()
    {
        if (_picture is not null) Place.SizeOffset = _picture.Size;
    }

    protected override void OnEnabled()
    {
        _button = GetInParents<Button>();
        base.OnEnabled();
    }

    protected internal override float Measure(int axis)
    {
        if (_picture is null) return 0;
        return _button?.IconSize is { } size and > 0 ? size : _picture.Size[axis];
    }

    protected internal override void Draw(in Pen pen)
    {
        if (Amount <= 0) return;
        bool turns = Method is EFill.Clockwise or EFill.Counterclockwise;
        var part = Amount >= 1 || turns ? pen : pen with { Clip = pen.Clip.Cut(pen.Frame.Around(Filled(Place.Rect))) };
        // A button that is off keeps only the pictures on it, not their grounds.
        float off = _picture is null ? 0 : _button?.Off ?? 0;
        if (off < 1) DrawGround(part with { Alpha = part.Alpha * (1 - off) }, turns);
        if (_picture is null || Color.A <= 0) return;
        part = part with { Alpha = part.Alpha * float.Lerp(1, OffAlpha, off) };
        if (Slice != Vector4.Zero) DrawSliced(part, _picture);
        else Draw(part, _picture, KeepsShape && !_picture.IsOfModels ? Fit(_picture.Size) : Place.Rect, new Vector4(0, 0, 1, 1), turns ? Sweep : 1);
    }

    private void DrawGround(in Pen pen, bool turns)
    {
        if (turns && Amount < 1 && Fill is { } fill)
            pen.Shape(Place.Rect, Corner, new ShapePaint(fill * Color) { Line = Line, Sweep = Sweep });
        else base.Draw(pen);
    }

    private Rect Filled(in Rect all) => Method switch
    {
        EFill.Left => all with { Width = all.Width * Amount },
        EFill.Right => all with { X = all.X + (all.Width * (1 - Amount)), Width = all.Width * Amount },
        EFill.Bottom => all with { Height = all.Height * Amount },
        _ => all with { Y = all.Y + (all.Height * (1 - Amount)), Height = all.Height * Amount },
    };

    private Rect Fit(Vector2 size)
    {
        var room = Place.Rect;
        float scale = MathF.Min(room.Width / size.X, room.Height / size.Y);
        return Rect.Around(room.Center, size * scale);
    }

    private void Draw(in Pen pen, Picture picture, in Rect place, in Vector4 shares, float sweep = 1)
    {
        if (!pen.Sees(place)) return;
        // The whole picture as large as this part needs it.
        var whole = place.Size / new Vector2(shares.Z - shares.X, shares.W - shares.Y);
        if (Host.Pictures.Find(picture, whole * Canvases.PixelsPerUnit, pen.Frame.Scale / Canvases.PixelsPerUnit) is { } part)
            pen.Picture(part.Texture, place, TexturePart.Within(part.Source, shares), Color, 0, 0, sweep);
    }

    private void DrawSliced(in Pen pen, Picture picture)
    {
        var (room, size) = (Place.Rect, picture.Size);
        ReadOnlySpan<float> x = [room.X, room.X + Slice.X, room.Right - Slice.Z, room.Right];
        ReadOnlySpan<float> y = [room.Top, room.Top - Slice.W, room.Y + Slice.Y, room.Y];
        ReadOnlySpan<float> u = [0, Slice.X / size.X, 1 - (Slice.Z / size.X), 1];
        ReadOnlySpan<float> v = [0, Slice.W / size.Y, 1 - (Slice.Y / size.Y), 1];
        if (Host.Pictures.Find(picture, size * Canvases.PixelsPerUnit, 1) is not { } part) return;
        for (int row = 0; row < 3; row++)
        {
            for (int column = 0; column < 3; column++)
            {
                var place = new Rect(x[column], y[row + 1], x[column + 1] - x[column], y[row] - y[row + 1]);
                var shares = new Vector4(u[column], v[row], u[column + 1], v[row + 1]);
                pen.Picture(part.Texture, place, TexturePart.Within(part.Source, shares), Color);
            }
        }
    }
}
