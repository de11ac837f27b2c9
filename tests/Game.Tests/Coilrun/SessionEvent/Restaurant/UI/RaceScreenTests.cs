/*
 * Checks two views of the race on their own, without a race behind them. Each test opens a view by
 * its type, feeds it fixed numbers and callbacks, and lets the host run until the animation has
 * had time to end. What counts is then read from outside: how often the callback came, or which
 * texts the view shows.
 */
using Coilrun.SessionEvent.Restaurant.UI;
using Engine;
using Engine.UI;
using Ostrel.Util;

namespace Game.Tests.Coilrun.SessionEvent.Restaurant.UI;

public sealed class RaceScreenTests : IDisposable
{
    private const string Path = "SessionEvent/Restaurant/";

    private readonly Host _host = RaceHost.Start();

    public void Dispose() => _host.Dispose();

    /// <summary>The lobby is locked until the points have arrived, also when the race ends under them.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whoever_waits_for_the_points_is_called_once_even_if_their_button_is_hidden(bool isHidden)
    {
        int calls = 0;
        var button = Open<RestaurantPopupButton>();
        button.Init(static () => { }, static () => TimeSpan.FromMinutes(1), static () => 1);
        button.ShowIconEffect(spawnEffectCount: 5, oncePlayScore: 1250, () => calls++);
        // Too short for the points to arrive, so the callback must not have come yet.
        _host.Run(0.3);
        Assert.Equal(0, calls);
        if (isHidden) button.SceneObject.SetActive(false);
        else _host.Run(5);
        Assert.Equal(1, calls);
        // In the hidden case the button is already off when this effect begins, in the other it is
        // switched off in the same frame. Both must call back at once and only once more, or the
        // lobby would stay locked.
        button.ShowIconEffect(5, 1250, () => calls++);
        button.SceneObject.SetActive(false);
        Assert.Equal(2, calls);
    }

    /// <summary>The marker says what its step says, whole or not, and also beyond the last pile.</summary>
    [Theory]
    [InlineData(0, "x1", "100")]
    [InlineData(1, "x1.5", "150")]
    [InlineData(2, "x2", "200")]
    [InlineData(3, "x3", "300")]
    [InlineData(6, "x9", "900")]
    [InlineData(7, "x10", "1000")]
    public void After_a_match_the_marker_ends_on_its_step(int step, string marker, string score)
    {
        var panel = Open<RestaurantMultiplierRewardPanel>();
        // The score shown is 100 times the step's multiplier: step 1 gives 1.5 and 150, step 7
        // gives 10 and 1000.
        panel.SetView(new RestaurantMultiplierContext
        {
            MultiplierDatas = [1, 1.5f, 2, 3, 5, 7, 9, 10],
            ActiveIndex = step,
            OncePlayScore = 100,
            GetRemainingLiveTime = static () => TimeSpan.FromMinutes(1),
            ShowGuide = static () => { },
        });
        _host.Run(2);
        var texts = panel.SceneObject.GetAllInChildren<Text>();
        Assert.Equal(marker, texts.First(static text => text.Name == "TMP_CurBonus").Value);
        Assert.Equal(score, texts.First(static text => text.Name == "TMP_EXScore").Value);
    }

    /// <summary>
    /// A view's path ends in the name of its class, so renaming a class tested here also needs its
    /// view renamed.
    /// </summary>
    private static T Open<T>()
        where T : Component => ObjectUtil.OpenView<T>(Path + typeof(T).Name)!;
}
