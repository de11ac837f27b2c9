namespace Coilrun.StepUp;

/// <summary>Shows one gift of the ladder.</summary>
public interface IStepUpPanel
{
    void Init(StepUpPanelContext context);
}
