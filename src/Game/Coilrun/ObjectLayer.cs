using Engine.Contacts;

namespace Coilrun;

/// <summary>The layers of the game's objects: they decide what touches what.</summary>
public static class ObjectLayer
{
    public const int Head = 8;
    public const int Body = 9;
    public const int Item = 10;
    public const int Projectile = 11;
    public const int Wall = 12;
    public const int Obstacle = 13;
    public const int Ground = 14;
    public const int EggHunter = 15;

    /// <summary>What a snake eats with: it finds others, nobody finds it.</summary>
    public const int Sense = 16;

    /// <summary>What a rival looks out with.</summary>
    public const int Sight = 17;

    /// <summary>What only shows in pictures on the canvas.</summary>
    public const int Preview = 18;

    /// <summary>The marks of a minimap: the camera of the match passes them over.</summary>
    public const int Minimap = 19;

    public const int WallLayerMask = 1 << Wall;

    public const int Parts = (1 << Head) | (1 << Body);

    /// <summary>Settles who meets whom, once for the whole run.</summary>
    public static void Register(LayerTable layers)
    {
        string[] names =
        [
            "Head", "Body", "Item", "Projectile", "Wall", "Obstacle", "Ground", "EggHunter", "Sense", "Sight", "Preview", "Minimap",
        ];
        for (int i = 0; i < names.Length; i++) layers.Name(Head + i, names[i]);
        layers.Search(Head, Head, Body, Wall, Obstacle);
        layers.Search(Sense, Item);
        layers.Search(Sight, Head, Item);
        layers.Search(Projectile, Head, Body);
        // A few of them feel bodies too; heads look for all of them.
        layers.Search(Obstacle, Body);
    }
}
