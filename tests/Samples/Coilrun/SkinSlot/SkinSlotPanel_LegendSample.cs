/*
 * Opens the Legend card, filled by the shared base.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotPanel_LegendSample() : SkinSlotPanelSample(ESkinGrade.Legend);
