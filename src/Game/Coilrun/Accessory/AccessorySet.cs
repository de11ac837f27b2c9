using Coilrun.Skin;
using Engine;

namespace Coilrun.Accessory;

/// <summary>What a snake in a skin wears on its parts.</summary>
public sealed class AccessorySet : Component
{
    public AccessoryItem? HeadAcc { get; set; }

    /// <summary>Repeated along the body.</summary>
    public IReadOnlyList<AccessoryItem> BodyAccList { get; set; } = [];

    public AccessoryItem? TailAcc { get; set; }

    /// <summary>Puts it on a model that shows a snake's head.</summary>
    /// <returns>What that wears now; nothing in forms that are too young for it.</returns>
    public AccessoryItem? DressHead(Transform head, SkinLook look, int transformationLevel, bool useCameraCulling) =>
        HeadAcc is not null && transformationLevel >= HeadAcc.TransformationLevel
            ? HeadAcc.PutOn(head, look, useCameraCulling)
            : null;

    /// <summary>Puts it on models that show a snake's body, from the neck to the tail.</summary>
    /// <returns>What they wear now.</returns>
    public IReadOnlyList<AccessoryItem> DressBody(
        IReadOnlyList<Transform> bodys, SkinLook look, int transformationLevel, bool useCameraCulling)
    {
        var worn = new List<AccessoryItem>();
        for (int i = 0; i < bodys.Count && BodyAccList.Count > 0; i++)
        {
            var accessory = BodyAccList[i % BodyAccList.Count];
            if (transformationLevel < accessory.TransformationLevel) break;
            if (accessory.PutOn(bodys[i], look, useCameraCulling) is { } copy) worn.Add(copy);
        }

        return worn;
    }
}
