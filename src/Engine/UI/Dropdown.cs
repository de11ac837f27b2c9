using Engine.Content;

namespace Engine.UI;

/// <summary>Shows the chosen one of several options; a press opens the list of all.</summary>
public sealed class Dropdown : Control
{
    private const float UsualHeight = 72;
    private const float UsualWidth = 200;
    private const float LeaveTime = 0.12f; // seconds

    private readonly List<DropdownOption> _options = [];
    private SceneObject? _chosen;
    private SceneObject? _list;
    private Afterimage? _leftList;
    private int _index;

    /// <summary>Another one was chosen, by a player or by code.</summary>
    public event Action<int>? Changed;

    public IReadOnlyList<DropdownOption> Options => _options;

    /// <summary>The chosen one.</summary>
    public int Index
    {
        get => _index;
        set
        {
            int before = _index;
            SetQuietly(value);
            if (_index != before) Changed?.Invoke(_index);
        }
    }

    /// <summary>Chooses without telling anyone.</summary>
    public void SetQuietly(int index)
    {
        _index = Math.Clamp(index, 0, Math.Max(0, _options.Count - 1));
        ShowChosen();
    }

    public void SetOptions(IEnumerable<DropdownOption> options)
    {
        Close();
        _options.Clear();
        _options.AddRange(options);
        SetQuietly(_index);
    }

    public void SetOptions(IEnumerable<string> texts) => SetOptions(texts.Select(static text => new DropdownOption(text)));

    internal void Close()
    {
        if (_list.IsGone()) return;
        if (IsActiveAndEnabled) FadeAway(_list);
        _list.Destroy();
        _list = null;
    }

    /// <summary>Puts an option on whatever shows it.</summary>
    internal static void Show(DropdownOption option, Transform parent)
    {
        if (option.Picture is not null)
            new SceneObject("Picture", parent, place: new RectTransform()).Add<Image>().Picture = option.Picture;
        if (option.Text.Length == 0) return;
        var text = new SceneObject("Text", parent, place: new RectTransform()).Add<Text>();
        (text.IsPlain, text.Value) = (true, option.Text);
    }

    protected internal override float Measure(int axis) =>
        axis == 0 ? MathF.Max(base.Measure(0) + UsualHeight, UsualWidth) : MathF.Max(base.Measure(1), UsualHeight);

    protected override void OnEnabled()
    {
        Surface ??= Host.Content.Theme.Find<SurfaceStyle>("field");
        base.OnEnabled();
        ShowChosen();
    }

    protected override void OnDisabled()
    {
        Close();
        base.OnDisabled();
    }

    protected internal override void OnReleased(bool isClick)
    {
        if (!isClick || !IsUsable || _options.Count == 0) return;
        _list = new SceneObject("Options", Transform, place: new AreaTransform { IsFree = true });
        _list.Add<OptionList>();
    }

    private void FadeAway(SceneObject list)
    {
        if (_leftList is null)
        {
            var place = new AreaTransform { IsFree = true };
            _leftList = new SceneObject("Left options", Transform, place: place).Add<Afterimage>();
            place.Order = OptionList.AboveAll;
        }

        _leftList.Take((RectTransform)list.Transform, LeaveTime);
    }

    private void ShowChosen()
    {
        if (!IsActiveAndEnabled) return;
        if (!_chosen.IsGone()) _chosen.Destroy();
        _chosen = new SceneObject("Chosen", Transform, place: new RectTransform());
        _chosen.Add<Row>().Gap = 12;
        if (_options.Count > 0) Show(_options[_index], _chosen.Transform);
    }
}
