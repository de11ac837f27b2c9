/*
 * Tells how a step stands; the diary shows the member's name.
 */
namespace Services.CustomEvents;

public enum EProgressStatus
{
    Started,
    Completed,
    Failed,
}
