using Desktop;
using Engine;
using Engine.Particles;
using Gallery;
using Gallery.Motion;
using Gallery.World;
using Ostrel.Localize;
using Ostrel.Statics;

// Gallery SCENE FILE.png [WIDTHxHEIGHT]: photographs a scene, to be looked at.
if (args.Length < 2)
{
    Console.Error.WriteLine("usage: Gallery match[:ARENA]|far[:ARENA]|cameras|snakes[:SKIN,SKIN...]|models:PATH,PATH...|effect:PATH[:UNIT]|clip:PATH:MODEL|view:PATH[:PRESSED]|play:STAGE:SECONDS[:KEY=VALUE...][:then=BUTTON+BUTTON] FILE.png [WIDTHxHEIGHT [LANGUAGE]]");
    return 2;
}

var size = args.Length > 2 ? Array.ConvertAll(args[2].Split('x'), int.Parse) : [540, 960];
var machine = new Computer(args.Length > 3 ? Computer.FindLanguage(args[3]) : ELanguage.English);
if (args[0].StartsWith("play:"))
{
    var words = args[0].Split(':');
    var remote = words.Skip(3).Select(word => word.Split('=')).ToDictionary(pair => pair[0], pair => pair[1]);
    string[] thenPress = remote.Remove("then", out string? buttons) ? buttons.Split('+') : [];
    using var run = PlayScene.Open(int.Parse(words[1]), double.Parse(words[2]), remote, machine, thenPress);
    foreach (string error in run.Errors) Console.Error.WriteLine(error);
    using var camera = new Photographer();
    camera.Save(run.Host, size[0], size[1], args[1]);
    return 0;
}

using var host = new Host(new HostOptions { FailuresStop = true, Machine = machine });
host.Log.Written += (kind, text) =>
{
    if (kind == ELogKind.Error) Console.Error.WriteLine(text);
};
var models = host.Models;
Helper.Init(new Parser());
Helper.LoadFromResources();
FontManager.Instance.Init();

var scenes = new WorldScenes(host, models);
var scene = args[0].Split(':');
string arena = scene.Length > 1 ? scene[1] : "Grassland";
if (scene[0] == "match") scenes.Match(arena);
else if (scene[0] == "far") scenes.Far(arena);
else if (scene[0] == "cameras") CameraScene.Open(models);
else if (scene[0] == "effect") EffectScene.Open(host, host.Content.Get<ParticleRecipe>(scene[1])!, scene.Length > 2 ? float.Parse(scene[2]) : 1);
else if (scene[0] == "clip") ClipScene.Open(host, models, scene[1], scene[2]);
else if (scene[0] == "view") ObjectScene.Open(host, scene[1], scene.ElementAtOrDefault(2));
else if (scene[0] == "models") scenes.Models(scene[1].Split(','));
else scenes.Snakes((scene.Length > 1 ? scene[1] : "Coral,Bee,Bunny,Dragon,King,Turtle,Tiger,Shark,Unicorn,Berry,Ninja,Blip").Split(','));

host.Step(1 / 60.0);
using var photographer = new Photographer();
photographer.Save(host, size[0], size[1], args[1]);
return 0;
