namespace Ostrel.UIv2;

/// <summary>Marks what can be assigned to a view.</summary>
public interface IAssignable;
