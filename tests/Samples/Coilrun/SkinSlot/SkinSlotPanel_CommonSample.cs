/*
 * Opens the Common card through the shared base class.
 */
using Ostrel.Statics;

namespace Samples.Coilrun.SkinSlot;

internal sealed class SkinSlotPanel_CommonSample() : SkinSlotPanelSample(ESkinGrade.Common);
