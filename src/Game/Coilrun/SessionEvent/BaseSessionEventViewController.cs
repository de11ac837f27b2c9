using Engine;
using Ostrel.UIv2;
using Ostrel.Util;

namespace Coilrun.SessionEvent;

/// <summary>Makes the views of an event when they are first shown, and tells them what changes.</summary>
public abstract class BaseSessionEventViewController
{
    private readonly Dictionary<Type, IBaseUI> _views = [];
    private readonly LogClassPrinter _printer;
    private BaseSessionEventModel? _model;

    protected BaseSessionEventViewController() => _printer = new LogClassPrinter(GetType().Name, BaseSessionEventModel.LogColor);

    /// <summary>The template of each view.</summary>
    protected abstract IReadOnlyDictionary<Type, string> PrefabPaths { get; }

    public void Initialize(BaseSessionEventModel model) => _model = model;

    /// <summary>Removes all views.</summary>
    public void Deinitialize()
    {
        _model = null;
        foreach (var view in FindViews()) view.Deinitialize();
        _views.Clear();
    }

    /// <param name="parent">Where a new view belongs; without one it stands alone.</param>
    /// <param name="closeCallback">Called exactly once: when the view is hidden, or at once when there is none.</param>
    public T? Show<T>(Transform? parent, Action? closeCallback)
        where T : UIBase, IBaseUI
    {
        if ((GetView<T>() ?? CreateView<T>(parent)) is not { } view)
        {
            closeCallback?.Invoke();
            return null;
        }

        _printer.Log($"Show<{typeof(T).Name}>", $"Show view: {typeof(T).Name}");
        view.Show(closeCallback);
        return view;
    }

    public void Hide<T>()
        where T : UIBase, IBaseUI
    {
        if (GetView<T>() is { } view) view.Hide();
        else _printer.Error($"Hide<{typeof(T).Name}>", $"Failed to get view: {typeof(T).Name}");
    }

    public void OnStateChanged(EEventState state)
    {
        var views = FindViews();
        _printer.Log(nameof(OnStateChanged), $"state: {state} / {views.Count}");
        foreach (var view in views) view.OnStateChanged(state);
    }

    public void OnTimeChanged(EEventState state, TimeSpan remainingTime)
    {
        foreach (var view in FindViews()) view.OnTimeChanged(state, remainingTime);
    }

    /// <summary>A view that was shown before, and didn't go with its parent.</summary>
    protected T? GetView<T>()
        where T : UIBase, IBaseUI =>
        _views.GetValueOrDefault(typeof(T)) is T view && !view.IsGone() ? view : null;

    // In a list of their own: what a view hears may open another one.
    private List<IBaseUI> FindViews() => [.. _views.Values.Where(static view => view is Component component && !component.IsGone())];

    private T? CreateView<T>(Transform? parent)
        where T : UIBase, IBaseUI
    {
        string name = typeof(T).Name;
        if (_model is null) _printer.Error($"Show<{name}>", "Not initialized. Call Initialize() first.");
        else if (!PrefabPaths.TryGetValue(typeof(T), out string? path)) _printer.Error($"Show<{name}>", $"Failed to create or get view: {name}");
        else if (ObjectUtil.OpenView<T>(path, parent) is { } view)
        {
            view.Initialize(_model);
            view.OnStateChanged(_model.CurrentState);
            view.OnTimeChanged(_model.CurrentState, _model.RemainingTime);
            _views[typeof(T)] = view;
            return view;
        }

        return null;
    }
}
