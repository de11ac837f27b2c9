using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.SessionEvent;

/// <summary>
/// An event of one day that a player takes part in. A new one needs four things, of which the sample beside this file shows the
/// least: a model that names its file, a view controller that names the templates, views, and a manager that joins them.
/// </summary>
public abstract class BaseSessionEventManager<TModel, TViewController> : IEventInLobby
    where TModel : BaseSessionEventModel, new()
    where TViewController : BaseSessionEventViewController, new()
{
    private readonly LogClassPrinter _printer;

    /// <param name="checkOpenCondition">Whether the event may open for the player.</param>
    protected BaseSessionEventManager(Func<bool> checkOpenCondition)
    {
        _printer = new LogClassPrinter(GetType().Name, BaseSessionEventModel.LogColor);
        ViewController.Initialize(Model);
        Model.SubscribeToStateChanged(ViewController.OnStateChanged);
        Model.SubscribeToTimeChanged(ViewController.OnTimeChanged);
        Model.Initialize(checkOpenCondition);
    }

    public abstract ELobbyButtonType ButtonType { get; }

    protected TModel Model { get; } = new();

    protected TViewController ViewController { get; } = new();

    public bool IsVisible() => Model.CurrentState != EEventState.Inactive;

    public bool IsJoined() => Model.CurrentState == EEventState.Joined;

    public abstract IOpenButton? TryGetButton(Transform parent, Func<bool> isEnterDone);

    public abstract void AutoOffer(Action closeCallback);

    /// <summary>Ends the event for this run, with all its views. What the player did in it stays saved.</summary>
    public void Deinitialize()
    {
        Model.Deinitialize();
        ViewController.Deinitialize();
        _printer.Log("Deinitialize", "Deinitialized");
    }
}
