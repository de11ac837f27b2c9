using System.Numerics;
using Engine.Motion;

namespace Coilrun.SessionEvent.Piggybank.UI;

/// <summary>A piggy bank that looks at the player for as long as he lets it.</summary>
public sealed class Piggy : Piggy_Base
{
    private PiggybankModel.ERewardGrade _grade;

    /// <summary>Where its coins are.</summary>
    public Vector3 Middle => IMG_Body.Transform.Position;

    /// <param name="grade">The metal that it is made of.</param>
    /// <param name="isNext">It is the one under the hammer, and knows it.</param>
    public void Show(PiggybankModel.ERewardGrade grade, bool isNext)
    {
        _grade = grade;
        IMG_Body.Picture = PiggyPictures.Find(grade, "Pig");
        IMG_Eyes.Picture = PiggyPictures.Find(grade, "Open");
        GO_Afraid.SetActive(isNext);
        Rest();
    }

    /// <summary>Shuts its eyes before the hammer falls.</summary>
    public void ShutEyes()
    {
        IMG_Eyes.Picture = PiggyPictures.Find(_grade, "Shut");
        GO_Afraid.SetActive(false);
    }

    public void Breathe() =>
        TF_Body.ScaleTo(Host.Chance.Range(0.9f, 0.95f), Host.Chance.Range(2f, 3f)).Loop(ELoop.Yoyo);

    /// <summary>Breathes, and shivers now and then.</summary>
    public void Wait()
    {
        Breathe();
        new Sequence().Append(Shiver(8)).Interval(3).Loop(ELoop.Restart);
    }

    /// <summary>Tilts to the side and back, a number of times.</summary>
    public Tween Shiver(int times) => TF_Body.TurnTo(new Vector3(0, 0, 5), 0.1).Loop(ELoop.Yoyo, times);

    private void Rest()
    {
        TF_Body.StopTweens();
        TF_Body.LocalScale = Vector3.One;
        TF_Body.LocalRotation = Quaternion.Identity;
    }
}
