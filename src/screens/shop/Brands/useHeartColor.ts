import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';

/** Returns the color of a member's hearts, by tier. Undefined for guests, who have no favorite brands. */
export function useHeartColor(): string | undefined {
  const { data: customer } = useVoskCustomerQuery();
  const { isBlackTier, secondaryHexColor, tierColor } = useTierInfo();
  if (!customer) return undefined;
  return isBlackTier ? secondaryHexColor : tierColor;
}
