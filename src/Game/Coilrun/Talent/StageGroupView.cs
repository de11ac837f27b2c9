using Engine.Content;
using Engine.UI;
using Ostrel.UI.Culling;
using Ostrel.Util;

namespace Coilrun.Talent;

/// <summary>The place of a stage's talents on the board. Its rows are made when it first comes into view.</summary>
[OwnPlace(typeof(RectTransform))]
public sealed class StageGroupView : UICuller
{
    public const float ITEM_HEIGHT = 250;

    private const string PATH_BODY = "Talent/StageGroupViewBody";

    private StageGroup? _group;
    private TalentViewContext _context = null!; // by Init
    private RectTransform? _viewport;
    private StageGroupViewBody? _viewBody;
    private bool _isActiveGroup;

    /// <summary>All that can be seen of it. Set by the template.</summary>
    public RectTransform Reach { get; init; } = null!;

    public int Stage => _group?.Stage ?? 0;

    public float Height => (_group?.Rows.Count ?? 0) * ITEM_HEIGHT;

    public IEnumerable<TalentItemView> ItemViews => _viewBody?.ItemViews ?? [];

    /// <summary>The talent that is learned first. It is made for this if need be.</summary>
    public TalentItemView? FirstTalentItem
    {
        get
        {
            CreateViewBody();
            return _viewBody?.ItemViews.Find(static item => item is NormalTalentItemView);
        }
    }

    protected override RectTransform? RTF => Reach;

    protected override RectTransform? Viewport => _viewport;

    public void Init(StageGroup group, RectTransform viewport, TalentViewContext context)
    {
        (_group, _viewport, _context) = (group, viewport, context);
        ((RectTransform)Transform).Height = Height;
    }

    /// <summary>Whether it is the stage that the player is at.</summary>
    public void SetActiveBackground(bool isActive)
    {
        _isActiveGroup = isActive;
        _viewBody?.SetActiveBackground(isActive);
    }

    protected override void OnChangeVisible(bool visible)
    {
        if (visible) CreateViewBody();
        _viewBody?.SceneObject.SetActive(visible);
    }

    private void CreateViewBody()
    {
        if (_viewBody is not null || _group is null) return;
        _viewBody = ObjectUtil.OpenView<StageGroupViewBody>(PATH_BODY, Transform);
        _viewBody?.Init(_group, _context);
        _viewBody?.SetActiveBackground(_isActiveGroup);
    }
}
