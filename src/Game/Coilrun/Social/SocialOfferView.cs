using System.Numerics;
using Coilrun.Util;
using Engine.Overlay;
using Engine.UI;
using Ostrel.AutoPlay;
using Ostrel.Statics;
using Ostrel.UI;

namespace Coilrun.Social;

/// <summary>Asks the player to follow one channel.</summary>
public sealed class SocialOfferView : SocialOfferView_Base, IAutoPlayable
{
    private Action<Vector3>? _onGetButton;

    public ScreenFrame Frame { get; init; } = null!;

    /// <summary>Where the coins fly from.</summary>
    public Vector3 CurrencyPos => BTN_GET.Transform.Position;

    Button IAutoPlayable.NextButton => BTN_Close;

    /// <param name="type">The channel.</param>
    /// <param name="picture">Its sign.</param>
    /// <param name="amount">Coins for it.</param>
    /// <param name="onGetButton">The player goes there; told where the coins fly from.</param>
    /// <param name="closed">The view has gone, with or without that.</param>
    public void Init(ESocialPlatform type, Picture? picture, int amount, Action<Vector3> onGetButton, Action closed)
    {
        IMG_Platform.Picture = picture;
        LBL_PlatformType.Locale = Social_Content.GetName(type);
        LBL_Reward.Value = amount.ToString();
        _onGetButton = onGetButton;
        Frame.Closed += closed;
    }

    public override void OnButtonEvent(Button button)
    {
        SensoryFeedbackManager.DoFeedback(ESensoryFeedbackMoment.Base_Button_Click);
        if (button == BTN_GET) _onGetButton?.Invoke(CurrencyPos);
        Frame.Close();
    }
}
