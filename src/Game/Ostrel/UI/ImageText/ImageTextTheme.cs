/*
 * Keys for ImageTextSetting's pictures and colours; PrintImageText prints nothing for None.
 */
namespace Ostrel.UI;

public enum ImageTextTheme
{
    None = 0,
    Theme01 = 1,
    Theme02 = 2,
    Theme03 = 3,
}
