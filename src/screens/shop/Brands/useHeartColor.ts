import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';

/** That of a member's tier. Nothing for anybody else: only members whom the back-end knows have favourite brands. */
export function useHeartColor(): string | undefined {
  const { data: customer } = useVoskCustomerQuery();
  const { isBlackTier, secondaryHexColor, tierColor } = useTierInfo();
  if (!customer) return undefined;
  return isBlackTier ? secondaryHexColor : tierColor;
}
