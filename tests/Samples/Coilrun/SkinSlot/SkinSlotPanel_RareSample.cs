/*
 * Opens the Rare card, filled by the shared base.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotPanel_RareSample() : SkinSlotPanelSample(ESkinGrade.Rare);
