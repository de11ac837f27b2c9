using Coilrun.Snake;
using Engine;
using Ostrel.Util;

namespace Coilrun.Field;

/// <summary>The body parts of all snakes, made ahead of the match.</summary>
public sealed class BodyPool : SingletonBase<BodyPool>
{
    internal const string PATH_SNAKE_BODY = "Snake/SnakeBody";
    private const int Capacity = 300;

    private readonly ObjectPool<SnakeBody>? _bodyPool;
    private readonly Transform? _poolTF;

    public BodyPool()
    {
        if (Host.Current.Content.Get<SnakeBody>(PATH_SNAKE_BODY) is not { } origin)
        {
            Host.Current.Log.Error(PATH_SNAKE_BODY + "에 프리팹이 없습니다.");
            return;
        }

        _poolTF = new SceneObject("BodyPoolTF").Transform;
        _bodyPool = new ObjectPool<SnakeBody>(origin, _poolTF, Capacity);
    }

    public SnakeBody? Get() => _bodyPool?.Get();

    public void Return(SnakeBody body)
    {
        body.Transform.SetParent(_poolTF, keepWorldPlace: false);
        _bodyPool?.Return(body);
    }

    public void ReturnAll()
    {
        if (_bodyPool is null) return;
        foreach (var body in _bodyPool.GetActives())
            if (!body.IsGone()) body.Transform.SetParent(_poolTF, keepWorldPlace: false);
        _bodyPool.ReturnAll();
        // A part keeps its last snake, for those who still hear of a contact with it: but not beyond the match.
        foreach (var body in _poolTF!.SceneObject.GetAllInChildren<SnakeBody>()) body.ForgetSnake();
    }
}
