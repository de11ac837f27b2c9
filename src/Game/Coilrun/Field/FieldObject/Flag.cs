/*
 * Paints a flag: Init remembers the colour type, turns it into a colour through GetColor and puts
 * that on the model.
 */
using Engine;
using Engine.Drawing;
using Ostrel.Statics;

namespace Coilrun.Field;

/// <summary>A flag at the tail, in one of the game's plain colours.</summary>
public sealed class Flag : FieldObject
{
    /// <summary>Set by the template.</summary>
    public Model? Model { get; set; }

    public EColorType ColorType { get; set; }

    /// <summary>
    /// Channels run from 0 to 1; a type without a case of its own comes out white.
    /// </summary>
    public static Color GetColor(EColorType colorType) => colorType switch
    {
        EColorType.Blue => new Color(0, 0, 1),
        EColorType.Green => new Color(0, 1, 0),
        EColorType.Orange => new Color(1, 0.5f, 0),
        EColorType.Pink => new Color(1, 0.5f, 1),
        EColorType.Red => new Color(1, 0, 0),
        EColorType.Yellow => new Color(1, 0.921569f, 0.015686f),
        EColorType.Purple => new Color(0.5f, 0, 1),
        _ => Color.White,
    };

    public void Init(EColorType colorType)
    {
        ColorType = colorType;
        // A new material for each Init, so that recolouring one flag leaves the others as they
        // are.
        if (Model is not null) Model.Material = new Material { Color = GetColor(colorType) };
    }
}
