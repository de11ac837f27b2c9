/*
 * Lays out a row of buttons with the chosen one enlarged, and glides from one choice to the next.
 * Init takes the buttons and has to come before FocusButton, which measures anew through Calc_Size
 * and then moves the shares, by a tween or in one step. Each step ends in Arrange, which turns
 * shares into sizes and places.
 */
using System.Numerics;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Util;

namespace Coilrun.Util;

/// <summary>A bar of buttons in which the chosen one is larger.</summary>
public sealed class Dock : BehaviourBase
{
    private List<IMenuButton> _buttonList = [];
    /// <summary>
    /// Runs parallel to _buttonList. Once a button is chosen the shares add up to 1, also in
    /// mid-glide, so the row keeps its width.
    /// </summary>
    private float[] _shares = []; // how far each button is the chosen one
    private int? _chosen;
    private Tween? _glide;
    private Vector2 _onButtonSize;
    private Vector2 _offButtonSize;

    public float OnButtonSizeXRate { get; init; } = 1.3f;

    public float OnButtonSizeYRate { get; init; } = 1.3f;

    /// <summary>In seconds.</summary>
    public float BounceDuration { get; init; } = 0.1f;

    public float Spacing { get; init; }

    public float LeftPadding { get; init; }

    public float RightPadding { get; init; }

    public Curve BounceCurve { get; init; } = AnimationCurveHelper.Preset.EaseOut;

    public RectTransform RTF => (RectTransform)Transform;

    public void Init(List<IMenuButton> buttonList)
    {
        (_buttonList, _shares) = (buttonList, new float[buttonList.Count]);
        Calc_Size();
    }

    /// <summary>Shares the width among the buttons. False when there is nothing to share.</summary>
    public bool Calc_Size()
    {
        if (_buttonList.Count == 0) return Fail("버튼이 초기화되지 않았습니다.");
        if (RTF.Width == 0) return Fail("레이아웃 렉트의 크기가 0입니다.");
        for (int i = 0; i < _buttonList.Count; i++)
        {
            var button = _buttonList[i];
            button.RTF.SetAnchor(AnchorType.LeftMiddle);
            button.RTF.SetPivot(PivotType.LeftMiddle);
            if (button.RTF.Parent != Transform) button.RTF.SetParent(Transform, keepWorldPlace: false);
            button.Index = i;
        }

        int count = _buttonList.Count;
        float free = RTF.Width - (Spacing * (count - 1)) - (LeftPadding + RightPadding);
        _onButtonSize = new Vector2(OnButtonSizeXRate * free / count, RTF.SizeOffset.Y * OnButtonSizeYRate);
        // The others split what the large one leaves: 660 free for 4 buttons at 1.3 gives 214.5
        // and three times 148.5. Max avoids a division by zero for a single button.
        _offButtonSize = new Vector2((free - _onButtonSize.X) / Math.Max(1, count - 1), RTF.SizeOffset.Y);
        return true;
    }

    public void FocusButton(int index)
    {
        if (!Calc_Size()) return;
        if (index < 0 || index >= _buttonList.Count)
        {
            Fail($"{index} 인덱스가 가능 범위를 초과했습니다.");
            return;
        }

        // Stopped before the shares are copied, so that the old glide can't write over the new
        // one, which starts from wherever the buttons are now.
        _glide?.Stop();
        float[] before = [.. _shares];
        // The first choice, a repeated one and one made while inactive take their final layout at
        // once.
        if (SceneObject.ActiveInHierarchy && _chosen is { } last && last != index)
            _glide = Tween.Number(0, 1, BounceDuration, Glide).Ease(BounceCurve).TiedTo(this);
        else
            Glide(1);
        _chosen = index;

        void Glide(float done)
        {
            for (int i = 0; i < before.Length; i++) _shares[i] = float.Lerp(before[i], i == index ? 1 : 0, done);
            Arrange();
        }
    }

    private void Arrange()
    {
        float x = LeftPadding;
        foreach (var (button, share) in _buttonList.Zip(_shares))
        {
            button.Focus(share);
            button.RTF.AnchoredPosition = new Vector2(x, 0);
            button.RTF.SizeOffset = Vector2.Lerp(_offButtonSize, _onButtonSize, share);
            // Uses the size just set, so neighbours stay adjacent while sizes change.
            x += button.RTF.SizeOffset.X + Spacing;
        }
    }

    private bool Fail(string text)
    {
        Host.Log.Error(text);
        return false;
    }
}
