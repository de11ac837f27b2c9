using System.Globalization;
using Coilrun.Lobby;
using Engine;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.CurrencyHUD;

/// <summary>The amounts at the top of the screen, and how amounts are written everywhere.</summary>
public sealed class CurrencyHUDManager : SingletonBase<CurrencyHUDManager>
{
    private const string PATH_HUD_VIEW = "CurrencyHUD/CurrencyHUDView";

    private static readonly LogClassPrinter Printer = new("CurrencyHUDManager", "#979898");

    // The newest one last.
    private readonly List<(Look Before, string Caller)> _wishes = [];
    private Look _look = new(EHUDState.Hide);
    private CurrencyHUDView? _view;
    private Action<ECurrencyHUDType>? _onClickShortcut;

    /// <summary>The screens that have a wish for the counters, the newest first.</summary>
    public IEnumerable<string> Callers => _wishes.AsEnumerable().Reverse().Select(static wish => wish.Caller);

    // The plus buttons lead there.
    private static bool HasShop => LobbyManager.Instance.IsAvailable(ELobbyButtonType.Shop);

    /// <param name="onClickShortcut">A plus button was pressed.</param>
    public void Init(Action<ECurrencyHUDType> onClickShortcut)
    {
        _onClickShortcut = onClickShortcut;
        _view = ObjectUtil.OpenView<CurrencyHUDView>(PATH_HUD_VIEW);
        if (_view is null) return;
        _view.SceneObject.KeepAcrossScenes();
        Show(_look);
    }

    public void AddHUD(ECurrencyHUDType type)
    {
        _view?.AddHUD(type, () => _onClickShortcut?.Invoke(type));
        Show(_look);
    }

    public void RemoveHUD(ECurrencyHUDType type) => _view?.RemoveHUD(type);

    /// <summary>Shows what a screen wants while it is open. Each call needs its <see cref="Revert"/>.</summary>
    /// <param name="state">What shows.</param>
    /// <param name="caller">The screen.</param>
    /// <param name="hasBaubles">Whether the baubles show as well. Few screens have room for a third counter: others have their way out there.</param>
    public void Apply(EHUDState state, string caller, bool hasBaubles = false)
    {
        _wishes.Add((_look, caller));
        Show(new Look(state, hasBaubles));
        Tell("Apply", caller);
    }

    /// <summary>Takes back the newest wish of a caller; of one that has none, the newest of all.</summary>
    public void Revert(string caller)
    {
        if (_wishes.Count == 0)
        {
            Printer.Log("Revert", $"0 / {caller} 스택 카운트가 0입니다!!");
            return;
        }

        int index = _wishes.FindLastIndex(wish => wish.Caller == caller);
        if (index < 0) index = _wishes.Count - 1;
        var before = _wishes[index].Before;
        _wishes.RemoveAt(index);
        // Whoever opened after it still shows what he wants, and leaves behind what stood before both.
        if (index < _wishes.Count) _wishes[index] = _wishes[index] with { Before = before };
        else Show(before);
        Tell("Revert", caller);
    }

    public void Clear()
    {
        _wishes.Clear();
        Show(new Look(EHUDState.Hide));
        Printer.Log("Clear", "Clear Stack");
    }

    /// <summary>Short: 1.23K, 12.3M. Without symbols plain digits.</summary>
    public static string GetCurrencyUnit(long currencyCount, bool useNumberSymbol = true)
    {
        if (!useNumberSymbol || currencyCount < 1000) return Format("{0:0}", currencyCount);
        return currencyCount switch
        {
            < 10_000 => Format("{0:0.00}K", currencyCount / 1000f),
            < 100_000 => Format("{0:0.0}K", currencyCount / 1000f),
            < 1_000_000 => Format("{0:0}K", currencyCount / 1000),
            < 10_000_000 => Format("{0:0.00}M", currencyCount / 1_000_000f),
            < 100_000_000 => Format("{0:0.0}M", currencyCount / 1_000_000f),
            _ => Format("{0:0}M", currencyCount / 1_000_000),
        };
    }

    /// <summary>Short with one decimal: 1.2K.</summary>
    public static string GetCurrencyUnit_SecondDigit(long currencyCount) => currencyCount switch
    {
        < 1000 => Format("{0:0}", currencyCount),
        < 100_000 => Format("{0:0.0}K", currencyCount / 1000f),
        < 1_000_000 => Format("{0:0}K", currencyCount / 1000),
        < 100_000_000 => Format("{0:0.0}M", currencyCount / 1_000_000f),
        _ => Format("{0:0}M", currencyCount / 1_000_000),
    };

    /// <summary>In full: 1,234,567.</summary>
    public static string GetFormattedCurrency(long currencyCount) => Format("{0:#,##0}", currencyCount);

    private static string Format(string format, object value) => string.Format(CultureInfo.InvariantCulture, format, value);

    private void Show(Look look)
    {
        _look = look;
        if (_view.IsGone()) return;
        _view.Apply(look.State, HasShop);
        _view.SetActive_HUD(ECurrencyHUDType.ChristmasBauble, look.HasBaubles);
    }

    private void Tell(string function, string caller) =>
        Printer.Log(function, $"{_wishes.Count} / {_look.State} / {caller} ({string.Join(',', _wishes.AsEnumerable().Reverse().Select(static wish => wish.Before.State))})");

    private readonly record struct Look(EHUDState State, bool HasBaubles = false);
}
