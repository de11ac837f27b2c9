/*
 * Keys under which AnimationEventManager stores the events of movements and finds them.
 */
namespace Coilrun.Util;

public enum EAnimationClipType
{
    A = 0,
    B = 1,
}
