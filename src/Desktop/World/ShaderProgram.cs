using System.Numerics;
using Raylib_cs;

namespace Desktop.World;

/// <summary>A vertex and a fragment shader, read from the files beside this one, and the values that they take.</summary>
internal sealed unsafe class ShaderProgram : IDisposable
{
    private readonly Shader _shader;
    private readonly Dictionary<string, int> _places = [];

    /// <param name="name">Of both files, without their endings.</param>
    /// <param name="isLit">Puts light.glsl before the fragment shader.</param>
    /// <param name="vertex">The name of the vertex shader, if it has another.</param>
    public ShaderProgram(string name, bool isLit = false, string? vertex = null)
    {
        string fragment = Read($"{name}.frag");
        if (isLit)
        {
            int end = fragment.IndexOf('\n') + 1;
            fragment = fragment[..end] + Read("light.glsl") + fragment[end..];
        }

        _shader = Raylib.LoadShaderFromMemory(Read($"{vertex ?? name}.vert"), fragment);
        if (_shader.Id == 0 || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new InvalidOperationException($"The graphics driver refused the shader '{name}'");
    }

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(string name, int value) => Set(name, &value, ShaderUniformDataType.Int);

    public void Set(string name, float value) => Set(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Set(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Set(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Set(name, &value, ShaderUniformDataType.Vec4);

    /// <summary>Takes a matrix for row vectors; shaders multiply the other way round.</summary>
    public void Set(string name, Matrix4x4 value) => Rlgl.SetUniformMatrix(PlaceOf(name), Matrix4x4.Transpose(value));

    public void SetTexture(string name, int slot, uint texture)
    {
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture);
        Set(name, slot);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);

    private static string Read(string file)
    {
        using var stream = typeof(ShaderProgram).Assembly.GetManifestResourceStream(file)!;
        using var reader = new StreamReader(stream);
        return reader.ReadToEnd();
    }

    private void Set(string name, void* value, ShaderUniformDataType type) => Rlgl.SetUniform(PlaceOf(name), value, (int)type, 1);

    private int PlaceOf(string name)
    {
        if (!_places.TryGetValue(name, out int place)) _places[name] = place = Raylib.GetShaderLocation(_shader, name);
        return place;
    }
}
