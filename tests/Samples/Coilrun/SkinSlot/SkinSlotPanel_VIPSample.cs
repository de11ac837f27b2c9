/*
 * Opens the VIP card, filled by the shared base.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotPanel_VIPSample() : SkinSlotPanelSample(ESkinGrade.VIP);
