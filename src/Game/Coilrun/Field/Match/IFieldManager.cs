using Coilrun.Snake;
using Engine;

namespace Coilrun.Field;

/// <summary>What the course of the game asks of an arena.</summary>
public interface IFieldManager
{
    SceneObject GO { get; }

    PlayerSnake Player { get; }

    void Init(Action showResult, Action gameOver);

    void StartGame();

    void StartMove();

    void StopMove();

    void ShowModeInterstitial();
}
