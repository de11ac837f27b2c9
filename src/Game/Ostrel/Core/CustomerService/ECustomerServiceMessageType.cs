/*
 * Selects a support mail's wording; the member names double as text keys.
 */
namespace Ostrel.Core.Common.CS;

public enum ECustomerServiceMessageType
{
    General = 0,
    Refund = 1,
}
