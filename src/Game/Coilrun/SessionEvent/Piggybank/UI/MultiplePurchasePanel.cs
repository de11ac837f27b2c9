using System.Numerics;
using Coilrun.CurrencyHUD;
using Coilrun.Util;
using Engine.Motion;
using Engine.UI;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>A full bank of two or three piggies, smashed one after the other.</summary>
public sealed class MultiplePurchasePanel : MultiplePurchasePanel_Base, IPurchasePanel
{
    private const float MoveTime = 1; // seconds
    private const float BeforeNext = 0.1f;
    private const float SwayWidth = 10;

    private PiggybankModel _model = null!; // by Show
    private int _front;
    private Place[] _rewardPlaces = [];
    private Place[] _infoPlaces = [];

    public SmashOffer Offer { get; init; } = null!;

    public IReadOnlyList<Piggy> Piggies { get; init; } = [];

    public BrokenPiggyUI BrokenPiggyUI { get; init; } = null!;

    public void Show(PiggybankModel model, Action doneCallback)
    {
        _model = model;
        SceneObject.SetActive(true);
        Refresh();
        Offer.Open(PopAll(), Wait, doneCallback);
    }

    public void StartBreakPiggy(Action doneCallback)
    {
        Offer.SetUsable(false);
        Piggies[_front].ShutEyes();
        BrokenPiggyUI.Show(_model.GetRewardGrade(_front + 1), () =>
        {
            SetActive(_front, false);
            // The others can't bear to look.
            foreach (var piggy in Piggies) piggy.ShutEyes();
            doneCallback();
        });
    }

    public Vector3 GetSpreadPoint() => Piggies[_front].Middle;

    public void MoveToNextReward(Action doneCallback)
    {
        int count = _model.GetCurrRoundRewardCount(), next = _model.CurrRewardOrder - 1;
        if (next >= count)
        {
            doneCallback();
            return;
        }

        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Piggy_Rank_Up);
        BringToFront(next);
        for (int i = next, place = 0; i < count; i++, place++)
        {
            _rewardPlaces[place].Bring(LIST_CLS_Reward[i].RTF_Self);
            _infoPlaces[place].Bring(LIST_CLS_RewardInfo[i].RTF_Self);
            Piggies[i].Show(_model.GetRewardGrade(i + 1), isNext: false);
            Piggies[i].Shiver(10);
        }

        Tween.After(MoveTime, () =>
        {
            Refresh();
            Wait();
            SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Mission_Reward_Lock_Open);
            doneCallback();
        }).TiedTo(this);
    }

    protected override void OnCreated()
    {
        _rewardPlaces = [.. LIST_CLS_Reward.Select(static slot => Place.Of(slot.RTF_Self))];
        _infoPlaces = [.. LIST_CLS_RewardInfo.Select(static info => Place.Of(info.RTF_Self))];
    }

    // Those that are left take the first places.
    private void Refresh()
    {
        Offer.Refresh(_model);
        BrokenPiggyUI.Hide();
        _front = _model.CurrRewardOrder - 1;
        var amounts = _model.GetCurrRoundRewards();
        for (int i = 0; i < LIST_CLS_Reward.Count; i++)
        {
            bool isLeft = i >= _front && i < amounts.Count;
            SetActive(i, isLeft);
            if (!isLeft) continue;
            _rewardPlaces[i - _front].Take(LIST_CLS_Reward[i].RTF_Self);
            _infoPlaces[i - _front].Take(LIST_CLS_RewardInfo[i].RTF_Self);
            LIST_CLS_RewardInfo[i].TMP_Reward.Value = CurrencyHUDManager.GetCurrencyUnit(amounts[i]);
            Piggies[i].Show(_model.GetRewardGrade(i + 1), isNext: i == _front);
        }

        BringToFront(_front);
    }

    private Sequence PopAll()
    {
        PiggyMotion.Fold(TF_RewardBG);
        var all = new Sequence().Append(PiggyMotion.Pop(TF_RewardBG));
        for (int i = _front, place = 0; i < _model.GetCurrRoundRewardCount(); i++, place++)
        {
            var (piggy, info) = (LIST_CLS_Reward[i].RTF_Self, LIST_CLS_RewardInfo[i].RTF_Self);
            PiggyMotion.Fold(piggy, info);
            all.Append(PiggyMotion.Pop(piggy, _rewardPlaces[place].Scale)).Join(PiggyMotion.Pop(info, _infoPlaces[place].Scale));
            all.Interval(BeforeNext);
        }

        return all;
    }

    private void Wait()
    {
        Piggies[_front].Wait();
        var info = LIST_CLS_RewardInfo[_front].RTF_Self;
        info.AnchorXTo(info.AnchoredPosition.X - SwayWidth, 1).Loop(ELoop.Yoyo);
    }

    private void BringToFront(int index)
    {
        LIST_CLS_Reward[index].RTF_Self.SetAsLastSibling();
        LIST_CLS_RewardInfo[index].RTF_Self.SetAsLastSibling();
    }

    private void SetActive(int index, bool active)
    {
        LIST_CLS_Reward[index].GO_Self.SetActive(active);
        LIST_CLS_RewardInfo[index].GO_Self.SetActive(active);
    }

    private readonly record struct Place(Vector2 Position, Vector3 Scale)
    {
        public static Place Of(RectTransform thing) => new(thing.AnchoredPosition, thing.LocalScale);

        public void Take(RectTransform thing)
        {
            thing.StopTweens();
            (thing.AnchoredPosition, thing.LocalScale) = (Position, Scale);
        }

        public void Bring(RectTransform thing)
        {
            thing.AnchorTo(Position, MoveTime);
            thing.ScaleTo(Scale, MoveTime);
        }
    }
}
