/*
 * Command line of the gallery: reads a scene, an output path and optionally a size and a language,
 * then writes pictures. Kinds that produce several pictures or a file of their own are handled
 * first and return early. The rest become a single host, from PlayScene or PreparedScene, which a
 * Photographer saves to the path. The exit code is 0 after a picture is written and 2 when the
 * arguments or the scene can't be used.
 */
using System.Globalization;
using Coilrun.FeedShop;
using Desktop;
using Gallery;
using Ostrel.Statics;

// Printed for too few arguments and for an unknown scene. The kinds are listed by hand, so a new
// branch below or a new case in PreparedScene needs its line here too; only the details of play
// come from PlayScene.
string usage = $"""
    Gallery SCENE FILE.png [WIDTHxHEIGHT [LANGUAGE]] photographs a scene, to be looked at:

    play:STAGE:SECONDS            a moment of a real match; 0 seconds is the lobby. Behind it, each after a colon:
    {PlayScene.Help}
    film:PICTURES:FRAMES:STAGE:SECONDS   such a moment and what follows, so many frames from picture to picture
    view:PATH[:PRESSED]           a template by itself, with an element of that name held down
    view:PATH:SECONDS             the same so long after it has opened
    view:NAME                     the sample of that name, for a template that has several
    preview:NAME:ID[:SECONDS]     a moment of the template NAME in "Preview" with that skin or feed
    screens                       every screen on one sheet; 270x480 is a good size for each
    icons[:BEGINNING]             every picture below "Icon/" with its name, or those whose names begin so
    skins                         all skins as the tiles of a shop
    twins[:NUMBER]                so many pairs of skins that are closest in colour
    crowd[:ARENA]                 all skins in an arena; at 1080x1920 they are as small as in a match from far away
    grades[:SHAPE,SHAPE...]       shapes with skins of several grades, from cheap to dear; nine fit 1080x1920, all 2160x3840
    feed[:ARENA]                  all looks of feed in an arena
    thumbnails                    what players see of each skin and each feed look where they choose one
    card:NAME:SECONDS[:unasked]   a full-screen ad with the scene of that name, so far in
    snakes[:SKIN,SKIN...]         up to twelve skins
    faces[:SKIN,SKIN...[:SIZE]]   calm, hungry and worried faces; the match's camera sees 20 to 60 units up and down
    models:PATH,PATH...           models, large
    effect:PATH[:UNIT]            particles
    clip:PATH:MODEL               a movement, moment by moment
    match[:ARENA], far[:ARENA]    an arena from near and from far
    obstacles[:GROUND[:LAYOUT]]   one of each kind, or a whole layout
    cameras                       several cameras at once
    first[:MATCHES]               what waits at home for a new player after each match, in a folder in place of FILE.png
    capture[:GRADE]               a picture of each skin, all in a folder in place of FILE.png
    capture-feed[:GRADE]          a picture of each look of feed, likewise
    program-icon                  the icon of the window as src/Desktop/coilrun.ico, in place of FILE.png
    """;

if (args.Length < 2)
{
    Console.Error.WriteLine(usage);
    return 2;
}

// Width, then height: "1080x1920" becomes [1080, 1920].
var size = args.Length > 2 ? Array.ConvertAll(args[2].Split('x'), int.Parse) : [540, 960];
if (Computer.FindLanguage(args.ElementAtOrDefault(3) ?? "en") is not { } language)
{
    Console.Error.WriteLine($"There is no language {args[3]}: write it like de or ko");
    return 2;
}

// The first word is the kind and the others are its arguments: "view:Shop:2" becomes view, Shop
// and 2.
string[] scene = args[0].Split(':');
try
{
    var machine = new Computer(language);
    // PreparedScene doesn't know the kinds from here to capture-feed, so they have to be caught
    // before it is asked, or they would be reported as missing.
    if (scene[0] == "first")
    {
        FirstMatches.Run(args[1], int.Parse(scene.ElementAtOrDefault(1) ?? "10", CultureInfo.InvariantCulture), size, machine);
        return 0;
    }

    if (scene[0] == "program-icon")
    {
        // Size and language don't matter here: the icon brings its own sides.
        ProgramIcon.Save(args[1]);
        return 0;
    }

    if (scene[0] == "screens")
    {
        // The size is that of one screen; the sheet grows with their number.
        ScreenSheet.Save(args[1], size, machine);
        return 0;
    }

    if (scene[0] == "film")
    {
        FilmStrip.Save(args[1], scene[1..], size, machine);
        return 0;
    }

    if (scene[0] == "capture")
    {
        // Without a grade, Unknown selects all skins. A name that isn't in the enum throws an
        // ArgumentException, which ends below as a message and code 2.
        ThumbnailCapture.RunSkins(args[1], Enum.Parse<ESkinGrade>(scene.ElementAtOrDefault(1) ?? nameof(ESkinGrade.Unknown)), machine);
        return 0;
    }

    if (scene[0] == "capture-feed")
    {
        ThumbnailCapture.RunFeed(args[1], Enum.Parse<EFeedGrade>(scene.ElementAtOrDefault(1) ?? nameof(EFeedGrade.Unknown)), machine);
        return 0;
    }

    // PlayScene gets only the words after the kind, so "play:3:50" passes 3 and 50, while
    // PreparedScene needs the kind itself to choose.
    using var host = scene[0] == "play" ? PlayScene.Open(scene[1..], machine) : PreparedScene.Open(scene, machine);
    if (host is null)
    {
        Console.Error.WriteLine($"There is no scene {scene[0]}.\n\n{usage}");
        return 2;
    }

    // Declared after the host and therefore disposed before it.
    using var photographer = new Photographer();
    photographer.Save(host, size[0], size[1], args[1]);
    return 0;
}
catch (Exception e) when (e is ArgumentException or FileNotFoundException or TimeoutException)
{
    Console.Error.WriteLine(e.Message);
    return 2;
}
