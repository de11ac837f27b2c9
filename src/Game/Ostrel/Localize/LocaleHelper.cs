using System.Runtime.CompilerServices;
using Engine;
using Engine.Lettering;
using Ostrel.Statics;

namespace Ostrel.Localize;

/// <summary>Writes the text of a key into any text, which then follows the language.</summary>
public static class LocaleHelper
{
    /// <summary>Leaves a text as it was written.</summary>
    public const string NOP_KEY = "__NOP__";

    private static ConditionalWeakTable<WorldText, Info> Infos => Host.Current.Get<Registry>().Infos;

    public static void Localize(VirtualText? text, string? key, params object[] args)
    {
        if (text is null) return;
        if (string.IsNullOrEmpty(key))
        {
            Host.Current.Log.Warning("[LocaleHelper.Localize] key 가 null 이거나 empty 입니다.");
            return;
        }

        // Those of a screen follow by themselves.
        text.Screen?.Localize(key, args);
        if (text.World is { } world) Infos.AddOrUpdate(world, Write(world, key, args));
    }

    public static void OnChangeLanguage()
    {
        foreach (var (text, info) in Infos.ToList())
        {
            // What was written over it since then stays.
            if (!text.IsGone() && text.Value == info.Written) Infos.AddOrUpdate(text, Write(text, info.LocaleKey, info.Args));
        }
    }

    private static Info Write(WorldText text, string key, object[] args)
    {
        text.Value = args.Length == 0 ? key.Locale() : key.Locale(args);
        return new Info(key, args, text.Value);
    }

    private sealed record Info(string LocaleKey, object[] Args, string Written);

    private sealed class Registry
    {
        public ConditionalWeakTable<WorldText, Info> Infos { get; } = [];
    }
}
