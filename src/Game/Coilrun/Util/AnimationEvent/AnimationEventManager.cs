using Engine;
using Engine.Motion;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>Tells when something happens in a movement, without playing it.</summary>
public sealed class AnimationEventManager : SingletonBase<AnimationEventManager>
{
    private const string PATH_ANMATION_CLIP_DATA = "Util/AnimationClipData";

    private readonly Dictionary<EAnimationClipType, IReadOnlyList<ClipEvent>> _eventDict = [];

    /// <summary>To be called once before the first question.</summary>
    public void Init()
    {
        if (Host.Current.Content.Get<AnimationClipData>(PATH_ANMATION_CLIP_DATA) is not { } data)
        {
            Host.Current.Log.Error($"{PATH_ANMATION_CLIP_DATA}에 프리팹이 없습니다.");
            return;
        }

        foreach (var info in data.ClipInfoList) _eventDict[info.Type] = info.Clips.Find(info.State)?.Events ?? [];
    }

    /// <summary>None for a type without a movement.</summary>
    public IReadOnlyList<ClipEvent>? GetAnimationEvents(EAnimationClipType type) => _eventDict.GetValueOrDefault(type);
}
