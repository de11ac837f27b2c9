/*
 * Opens the Epic card, filled by the shared base.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotPanel_EpicSample() : SkinSlotPanelSample(ESkinGrade.Epic);
