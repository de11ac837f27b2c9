namespace Coilrun.Popup;

/// <summary>A view that knows how to leave.</summary>
public interface IClosable
{
    void Close();
}
