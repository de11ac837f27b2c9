using Engine.Content;

namespace Engine.UI;

/// <summary>A choice between texts; a press opens the list below it.</summary>
public sealed class Dropdown : Control
{
    private const int AboveAll = 10000;

    private readonly List<string> _options = [];
    private Text? _label;
    private SceneObject? _list;
    private int _index;

    public event Action<int>? Changed;

    public IReadOnlyList<string> Options => _options;

    /// <summary>The chosen one.</summary>
    public int Index
    {
        get => _index;
        set
        {
            value = Math.Clamp(value, 0, Math.Max(0, _options.Count - 1));
            if (_index == value) return;
            _index = value;
            ShowChosen();
            Changed?.Invoke(value);
        }
    }

    public void SetOptions(IEnumerable<string> options)
    {
        _options.Clear();
        _options.AddRange(options);
        _index = Math.Clamp(_index, 0, Math.Max(0, _options.Count - 1));
        ShowChosen();
    }

    protected internal override float Measure(int axis) => axis == 0 ? MathF.Max(base.Measure(0) + 48, 200) : 72;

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
        if (!isClick || !IsUsable) return;
        if (_list.IsGone()) Open();
        else Close();
    }

    private void ShowChosen()
    {
        if (!IsActiveAndEnabled) return;
        _label ??= new SceneObject("Chosen", Transform, place: new RectTransform()).Add<Text>();
        _label.IsPlain = true;
        _label.Value = _options.Count > 0 ? _options[_index] : "";
    }

    private void Open()
    {
        _list = new SceneObject("Options", Transform, place: new RectTransform());
        var place = (RectTransform)_list.Transform;
        place.IsFree = true;
        place.Order = AboveAll;
        place.AnchorMin = place.AnchorMax = new(0.5f, 0);
        place.Pivot = new(0.5f, 1);
        var column = _list.Add<Column>();
        column.Surface = Host.Content.Theme.Find<SurfaceStyle>("card");
        column.Padding = new(12);
        column.Gap = 8;
        for (int i = 0; i < _options.Count; i++) AddOption(i);
    }

    private void AddOption(int index)
    {
        var item = new SceneObject(_options[index], _list!.Transform, place: new RectTransform());
        var button = item.Add<Button>();
        button.Style = Host.Content.Theme.Find<ButtonStyle>(index == _index ? "sky-small" : "quiet-small");
        button.Clicked += _ =>
        {
            Index = index;
            Close();
        };
        var text = new SceneObject("Text", item.Transform, place: new RectTransform()).Add<Text>();
        text.IsPlain = true;
        text.Value = _options[index];
    }

    private void Close()
    {
        if (!_list.IsGone()) _list.Destroy();
        _list = null;
    }
}
