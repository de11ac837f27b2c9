/*
 * Saves a camera's picture as a PNG file in steps that end in a callback. SaveScene checks the
 * arguments, Save reads the pixels from the camera's own target or from a temporary twin, and
 * Write scales and stores them. Bad arguments and file errors are logged through Fail, and done is
 * still called after them, which lets Co_SaveScene finish.
 */
using System.Collections;
using Engine;
using Engine.Drawing;

namespace Ostrel.Util;

public static class ScreenShotUtil
{
    /// <summary>Writes what a camera sees as a square PNG file, as soon as the next frame is drawn.</summary>
    /// <param name="outputSize">Width and height in pixels.</param>
    /// <param name="done">Called once the file is written, or can't be.</param>
    public static void SaveScene(string folder, string fileName, Camera? camera, int outputSize, Action? done = null)
    {
        // The first fault found is the one reported, in the order folder, name, camera.
        string? fault = string.IsNullOrEmpty(folder) ? "폴더 경로가 정상적이지 않습니다."
            : string.IsNullOrEmpty(fileName) ? "파일 이름이 지정되지 않았습니다."
            : camera.IsGone() ? "카메라가 지정되지 않았습니다."
            : null;
        if (fault is null)
        {
            // The name "shot" becomes "shot.png"; one that already contains ".png" is used as it
            // is.
            Save(Path.Combine(folder, fileName.Contains(".png") ? fileName : fileName + ".png"), camera!, outputSize, done);
            return;
        }

        Fail(fault);
        done?.Invoke();
    }

    /// <summary>The same for a routine, which goes on once the file is written or can't be.</summary>
    public static IEnumerator Co_SaveScene(string folder, string fileName, Camera? camera, int outputSize)
    {
        // Bad arguments call the callback before SaveScene returns; the flag is then already true
        // and the routine ends without waiting a frame.
        bool isDone = false;
        SaveScene(folder, fileName, camera, outputSize, () => isDone = true);
        while (!isDone) yield return null;
    }

    private static void Save(string path, Camera camera, int size, Action? done)
    {
        // A camera with a target of its own needs no twin. The picture has that target's size,
        // which Write brings to the wanted one.
        if (camera.Target is { } own)
        {
            own.Read(pixels =>
            {
                Write(path, new Texture(own.Width, own.Height, pixels), size);
                done?.Invoke();
            });
            return;
        }

        // The screen goes on showing what the camera sees.
        var surface = new Texture(size, size);
        var twin = Copy(camera, surface);
        // The pixels come later, so surface and twin must live until this callback. Both are given
        // up before done is called.
        surface.Read(pixels =>
        {
            Write(path, new Texture(size, size, pixels), size);
            surface.Release();
            twin.Destroy();
            done?.Invoke();
        });
    }

    private static SceneObject Copy(Camera camera, Texture surface)
    {
        var twin = new SceneObject("ScreenShot", camera.Transform);
        var copy = twin.Add<Camera>();
        copy.IsOrthographic = camera.IsOrthographic;
        copy.OrthographicSize = camera.OrthographicSize;
        copy.FieldOfView = camera.FieldOfView;
        copy.CullingMask = camera.CullingMask;
        (copy.NearClipPlane, copy.FarClipPlane) = (camera.NearClipPlane, camera.FarClipPlane);
        (copy.ClearFlags, copy.Background) = (camera.ClearFlags, camera.Background);
        // Sends the twin's picture to the surface that Save reads, while the camera it copies
        // keeps its own output.
        copy.Target = surface;
        return twin;
    }

    private static void Write(string path, Texture picture, int size)
    {
        // A target of 1920 x 1080 with a size of 512 is scaled to 512 x 512. If scaling gives
        // null, the picture is written in the size it has.
        if ((picture.Width, picture.Height) != (size, size))
            picture = TextureScaleUtil.ChangeScale(picture, size, size) ?? picture;
        try
        {
            // The folder may be missing, and writing the file would not create it. An existing
            // folder is no error.
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
#pragma warning disable RS0030 // A picture for the player, not a part of the save.
            File.WriteAllBytes(path, picture.ToPng());
#pragma warning restore RS0030
            Host.Current.Log.Info($"<color=#00ff55>화면 저장을 완료했습니다.</color>\n{path}");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // The exception ends here, so the callback in Save goes on to its cleanup and to done.
            Fail(e.Message);
        }
    }

    private static void Fail(string reason) => Host.Current.Log.Error($"[ScreenShotUtil.SaveScene] {reason}");
}
