using Coilrun.SessionEvent.Sample.UI;
using Engine;
using Ostrel.Statics;

namespace Coilrun.SessionEvent.Sample;

/// <summary>
/// The smallest event there can be, to begin a new one from: a button in the lobby, and a popup in which one joins. The game has
/// none of it.
/// </summary>
public class SampleEventManager : BaseSessionEventManager<SampleEventModel, SampleEventViewController>
{
    public SampleEventManager(Func<bool> checkOpenCondition)
        : base(checkOpenCondition) => Model.SubscribeToButtonClicked(() => ViewController.Show<SampleView>(null, null));

    /// <summary>A real event has a place in the lobby.</summary>
    public override ELobbyButtonType ButtonType => ELobbyButtonType.Unknown;

    public override IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone) =>
        ViewController.Show<SampleButton>(parent, null)?.Body;

    public override void AutoOffer(Action closeCallback)
    {
        if (Model.CurrentState == EEventState.Joinable) ViewController.Show<SampleView>(null, closeCallback);
        else closeCallback();
    }
}
