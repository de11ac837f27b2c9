/*
 * Sets a material's render mode by assigning the given value directly.
 */
using Engine.Drawing;

namespace Coilrun.Util;

public static class RenderHelper
{
    public static void SetRenderingMode(Material material, ERenderMode renderingMode) => material.RenderMode = renderingMode;
}
