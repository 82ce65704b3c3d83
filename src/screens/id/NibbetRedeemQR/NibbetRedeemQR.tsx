import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { CorlaHeader } from '@/screens/id/CorlaHeader/CorlaHeader';
import { NibbetRedeemQRComponent } from './NibbetRedeemQRComponent';

/** The code for a free dessert, to be shown at the dessert bar. */
export default function NibbetRedeemQR({ params: { redeem } }: { params: { redeem?: unknown } }) {
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <CorlaHeader />
      <NibbetRedeemQRComponent qrString={redeem ? String(redeem) : undefined} />
    </ScreenWrapper>
  );
}
