/*
 * Keeps the ground templates by their type and makes copies of them for a scene. A stage number
 * leads to a theme, the theme to a ground type and the type to a template; null at one of these
 * steps comes back to the caller as null. Init has to run first: until then the dictionary is
 * empty, and a lookup logs an error and finds nothing.
 */
using Engine;
using Engine.Drawing;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The grounds of all arenas.</summary>
public sealed class FieldGroundManager : SingletonBase<FieldGroundManager>
{
    private const string PATH_FIELD_GROUND = "Field/FieldGround";

    private Dictionary<EFieldGroundType, FieldGround> _fieldGroundDict = [];

    public void Init() =>
        _fieldGroundDict = Host.Current.Content.GetAll(PATH_FIELD_GROUND, static (FieldGround ground) => ground.Type);

    public FieldGround? GetFieldGroundResource(EFieldGroundType type)
    {
        if (_fieldGroundDict.TryGetValue(type, out var ground)) return ground;
        Host.Current.Log.Error($"GetFieldGround {type}타입 FieldGround가 없습니다.");
        return null;
    }

    /// <summary>
    /// Makes a new instance under the parent, while GetFieldGroundResource hands out the shared
    /// template itself.
    /// </summary>
    public FieldGround? CreateFieldGround(EFieldGroundType type, Transform? parentTF) =>
        GetFieldGroundResource(type) is { } template ? ObjectUtil.Instantiate(template, parentTF) : null;

    /// <summary>The ground of a stage.</summary>
    public FieldGround? CreateFieldGround(int stage, Transform? parentTF) =>
        StageThemeData.GetData(stage) is { } theme
            ? CreateFieldGround(theme.FieldGroundType, parentTF)
            : null;

    /// <summary>The floor of a stage: its colours and its pattern.</summary>
    public GroundPlane? GetPlaneMaterial(int stage) =>
        StageThemeData.GetData(stage) is { } theme ? GetFieldGroundResource((EFieldGroundType)theme.field_ground_type)?.Plane : null;
}
