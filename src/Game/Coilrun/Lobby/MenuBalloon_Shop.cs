using System.Collections;
using System.Numerics;
using System.Text.Json.Serialization;
using Engine;
using Engine.Motion;
using Engine.UI;
using Ostrel.Core;
using Ostrel.Statics;
using Ostrel.Util;

namespace Coilrun.Lobby;

/// <summary>Now and then praises one pack of the shop by pictures that take turns.</summary>
public sealed class MenuBalloon_Shop : MenuBalloon_Shop_Base, ILobbyMenuBalloon
{
    private static readonly SaveFile<FileSaver> Saved = new("menu_balloon_shop");
    private static readonly LogClassPrinter Printer = new("MenuBalloon_Shop", "#FF6B35");

    private MenuBalloonContext? _context;
    private FileSaver _fileSaver = new();
    private Vector2 _startPos;
    private int _currentIconIndex;

    /// <summary>The praised pack. Set by the template like what follows.</summary>
    public EProductName TargetPackageName { get; init; }

    public Curve MoveCurve { get; init; } = null!;

    /// <summary>Ups and downs a second.</summary>
    public float MoveSpeed { get; init; } = 1.5f;

    public float MoveHeight { get; init; } = 20;

    /// <summary>In seconds, like the two below.</summary>
    public float IconSwitchInterval { get; init; } = 2;

    public float FadeInDuration { get; init; } = 0.25f;

    public float FadeOutDuration { get; init; } = 0.5f;

    /// <summary>After so many times it never shows again.</summary>
    public int MaxShowCount { get; init; } = 10;

    /// <summary>It shows after every so many matches.</summary>
    public int IntervalAttempt { get; init; } = 3;

    public bool IsActive { get; private set; }

    public void Init(MenuBalloonContext context)
    {
        if (_context is not null) return;
        _context = context;
        _startPos = RTF_BalloonObject.AnchoredPosition;
        SceneObject.SetActive(false);
        _fileSaver = Saved.Load();
    }

    public void Refresh(int attemptCount)
    {
        if (!NeedShow(attemptCount))
        {
            Hide();
            return;
        }

        if (IsActive) return;
        Show();
        // However often he comes by: one match counts once.
        if (attemptCount == _fileSaver.ShowAttempt) return;
        _fileSaver.ShowCount++;
        _fileSaver.ShowAttempt = attemptCount;
        Saved.Save(_fileSaver);
    }

    public bool NeedShow(int attemptCount)
    {
        if (_context is null) return false;
        if (_fileSaver.ShowCount >= MaxShowCount)
            return Refuse($"최대 표시 횟수({MaxShowCount})에 도달하여 표시하지 않습니다.");
        if (_context.IsPurchased(TargetPackageName))
            return Refuse($"대상 패키지({TargetPackageName})를 이미 구매하여 표시하지 않습니다.");
        return attemptCount > 0 && attemptCount % IntervalAttempt == 0 && attemptCount != _fileSaver.MarkedAttempt;

        static bool Refuse(string reason)
        {
            Printer.Log("NeedShow", reason);
            return false;
        }
    }

    public void Mark()
    {
        _fileSaver.MarkedAttempt = _fileSaver.ShowAttempt;
        Saved.Save(_fileSaver);
        Hide();
        _context?.ShowPackage(TargetPackageName);
    }

    public void Show()
    {
        IsActive = true;
        SceneObject.SetActive(true);
    }

    public void Hide()
    {
        SceneObject.SetActive(false);
        IsActive = false;
    }

    protected override void OnEnabled()
    {
        if (!IsActive) return;
        foreach (var icon in LIST_IMG_Icon) icon.Color = Color.White.WithAlpha(0);
        StartRoutine(Co_Float());
        StartRoutine(Co_SwitchIcons());
    }

    private IEnumerator Co_Float()
    {
        for (float t = 0; ; t = (t + (Host.Clock.DeltaTime * MoveSpeed)) % 1)
        {
            RTF_BalloonObject.AnchoredPosition = _startPos + new Vector2(0, MoveHeight * MoveCurve.Evaluate(t));
            yield return null;
        }
    }

    private IEnumerator Co_SwitchIcons()
    {
        while (true)
        {
            // Any but the one that is there.
            int next = (_currentIconIndex + Host.Chance.Range(1, LIST_IMG_Icon.Count)) % LIST_IMG_Icon.Count;
            LIST_IMG_Icon[next].Transform.SetAsLastSibling();
            LIST_IMG_Icon[_currentIconIndex].FadeTo(0, FadeOutDuration);
            LIST_IMG_Icon[next].FadeTo(1, FadeInDuration);
            _currentIconIndex = next;
            yield return CoroutineUtil.WaitForSeconds(MathF.Max(FadeInDuration, FadeOutDuration) + IconSwitchInterval);
        }
    }

    /// <summary>What it remembers.</summary>
    private sealed class FileSaver
    {
        /// <summary>After how many matches it has shown.</summary>
        [JsonPropertyName("show_count")]
        public int ShowCount { get; set; }

        /// <summary>The last of them, as the player's count of matches.</summary>
        [JsonPropertyName("show_attempt")]
        public int ShowAttempt { get; set; } = -1;

        /// <summary>The one after which it was followed last.</summary>
        [JsonPropertyName("marked_attempt")]
        public int MarkedAttempt { get; set; } = -1;
    }
}
