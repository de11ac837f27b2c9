using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.UI;
using Ostrel.UI;

namespace Coilrun.Mission;

/// <summary>A mission of the list: how far it is, its reward, or a check.</summary>
public sealed class MissionPanel : MissionPanel_Base, ISlotContent
{
    private EMissionPanelState _state;
    private MissionInst? _inst;
    private Action<MissionInst, Vector3>? _complete;

    public bool Moving { get; set; }

    public RectTransform RTF => (RectTransform)Transform;

    public int Index
    {
        get => _inst?.Index ?? 0;
        set
        {
            if (_inst is not null) _inst.Index = value;
        }
    }

    /// <summary>Set by the template.</summary>
    public ProgressBar Bar { get; init; } = null!;

    /// <summary>Its reward can be taken right now.</summary>
    public bool IsClickable => _state == EMissionPanelState.Claim && !Moving;

    /// <param name="complete">Takes the reward. Told from where on the canvas it flies off.</param>
    /// <param name="canCheat">Lets developers finish it at once.</param>
    public void Init(MissionInst mission, Action<MissionInst, Vector3> complete, bool canCheat)
    {
        (_inst, _complete) = (mission, complete);
        IMG_Icon.Picture = MissionUtil.GetIcon(mission.MissionType);
        var reward = MissionUtil.GetSprite(mission.RewardType, 0);
        string amount = $"x{CurrencyHUDManager.GetFormattedCurrency(mission.RewardValue)}";
        (CLS_Progress.IMG_Reward.Picture, CLS_Claim.IMG_Reward.Picture) = (reward, reward);
        (CLS_Progress.TMP_RewardValue.Value, CLS_Claim.TMP_RewardValue.Value) = (amount, amount);
        CLS_Progress.TMP_Desc.Value = mission.ProgressDesc;
        CLS_Claim.TMP_Desc.Value = CLS_Complete.TMP_Desc.Value = mission.ClaimDesc;
        CLS_Progress.BTN_Cheat.SceneObject.SetActive(canCheat);
        Refresh();
    }

    /// <summary>Shows how far the mission is now. What can be taken stays so.</summary>
    public void Refresh()
    {
        if (_inst is not { } mission || _state == EMissionPanelState.Claim) return;
        Bar.Show(mission.CurrentProgress, mission.MaxProgress, atOnce: true);
        SetState(mission.IsDone ? EMissionPanelState.Claim : EMissionPanelState.Progress);
    }

    public void SetState(EMissionPanelState state)
    {
        if ((_state, state) == (EMissionPanelState.Claim, EMissionPanelState.Completed)) TemporaryViewHelper.FadeImageOf(CLS_Claim.RTF_Self);
        _state = state;
        CLS_Progress.GO_Self.SetActive(state == EMissionPanelState.Progress);
        CLS_Claim.GO_Self.SetActive(state == EMissionPanelState.Claim);
        CLS_Complete.GO_Self.SetActive(state == EMissionPanelState.Completed);
    }

    /// <summary>Takes the reward, once.</summary>
    public void TryClick()
    {
        if (!IsClickable || _inst is not { } mission) return;
        _inst = null;
        _complete?.Invoke(mission, CLS_Claim.BTN_Claim.Transform.Position);
    }

    public override void OnButtonEvent(Button button)
    {
        if (button == CLS_Progress.BTN_Cheat) SetState(EMissionPanelState.Claim);
        else TryClick();
    }
}
