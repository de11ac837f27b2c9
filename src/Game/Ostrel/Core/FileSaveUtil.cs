using System.Text;
using Engine;
using Ostrel.Util;

namespace Ostrel.Core;

/// <summary>
/// Saves and loads one text or byte file by its name. Nothing here throws. Lists and records have a <see cref="SaveFile{T}"/>.
/// </summary>
public static class FileSaveUtil
{
    private const string NoName = "파일명이 비어있습니다.";
    private const string NoData = "저장할 정보가 비어있습니다.";

    private static Log Log => Host.Current.Log;

    /// <summary>True once the data stands on the disk. Otherwise the old file is as it was.</summary>
    public static bool Save(string? fileName, string? data, bool useEncodeFileName, bool useEncodeData)
    {
        if (string.IsNullOrEmpty(fileName)) return Fail("Save", NoName);
        if (string.IsNullOrEmpty(data)) Log.Warning($"[Ostrel.Core.FileSaveUtil.Save] {NoData}");
        string text = data ?? "";
        return Host.Current.Files.Write(Encode(fileName, useEncodeFileName), Encoding.UTF8.GetBytes(Encode(text, useEncodeData)));
    }

    /// <summary>The saved text; empty when there is none that can be read.</summary>
    public static string Load(string? fileName, bool useEncodeFileName, bool useEncodeData)
    {
        string loaded = "";
        Load(fileName, useEncodeFileName, useEncodeData, text =>
        {
            loaded = text;
            return true;
        });
        return loaded;
    }

    /// <summary>
    /// Hands the saved text to its reader. A file that can't be decoded, or that the reader can't use, is moved aside and the
    /// version before it gets its turn. False when nothing usable was saved.
    /// </summary>
    public static bool Load(string? fileName, bool useEncodeFileName, bool useEncodeData, Func<string, bool> use)
    {
        if (string.IsNullOrEmpty(fileName)) return Fail("Load", NoName);
        return Host.Current.Files.Read(Encode(fileName, useEncodeFileName), content =>
        {
            string text = Encoding.UTF8.GetString(content);
            return use(useEncodeData ? text.DecodeFromBase64() : text);
        });
    }

    public static bool Exists(string? fileName, bool useEncodeFileName) =>
        string.IsNullOrEmpty(fileName) ? Fail("Exists", NoName) : Host.Current.Files.Exists(Encode(fileName, useEncodeFileName));

    /// <summary>Deletes a file with everything that was kept of it.</summary>
    public static void Delete(string? fileName, bool useEncodeFileName)
    {
        if (string.IsNullOrEmpty(fileName)) Fail("Delete", NoName);
        else Host.Current.Files.Delete(Encode(fileName, useEncodeFileName));
    }

    public static bool SaveBytes(string? fileName, byte[]? bytes, bool useEncodeFileName)
    {
        if (string.IsNullOrEmpty(fileName)) return Fail("Save", NoName);
        if (bytes is not null) return Host.Current.Files.Write(Encode(fileName, useEncodeFileName), bytes);
        Log.Warning($"[Ostrel.Core.FileSaveUtil.Save] {NoData}");
        return false;
    }

    public static byte[]? LoadBytes(string? fileName, bool useEncodeFileName)
    {
        byte[]? loaded = null;
        if (string.IsNullOrEmpty(fileName)) Fail("Load", NoName);
        else Host.Current.Files.Read(Encode(fileName, useEncodeFileName), content => (loaded = content) is not null);
        return loaded;
    }

    public static string GetFullPath(string fileName, bool useEncodeFileName) =>
        Host.Current.Files.PathOf(Encode(fileName, useEncodeFileName));

    private static string Encode(string text, bool isEncoded) => isEncoded ? StringExtensions.EncodeToBase64(text) : text;

    private static bool Fail(string function, string text)
    {
        Log.Error($"[Ostrel.Core.FileSaveUtil.{function}] {text}");
        return false;
    }
}
