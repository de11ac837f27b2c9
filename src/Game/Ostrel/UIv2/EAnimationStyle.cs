/*
 * Names animation styles; Bounce is 0, so an unset field holds it.
 */
namespace Ostrel.UIv2;

public enum EAnimationStyle
{
    Bounce = 0,
}
