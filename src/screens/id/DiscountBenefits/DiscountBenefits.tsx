import { i18n, keys } from '@/i18n/i18n';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { DiscountBenefitsComponent } from './DiscountBenefitsComponent';

/** Explains the member's discount and shows how much of it is left. */
export default function DiscountBenefits() {
  return (
    <MemberPage title={i18n.string(keys.id_v2.loyalty.discountBenefits.title)}>
      <DiscountBenefitsComponent />
    </MemberPage>
  );
}
