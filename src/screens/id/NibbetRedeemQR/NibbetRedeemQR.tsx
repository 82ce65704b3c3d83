import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { CorlaHeader } from '@/screens/id/CorlaHeader/CorlaHeader';
import { NibbetRedeemQRComponent } from './NibbetRedeemQRComponent';

/** The code for a free dessert, to be shown at the dessert bar. */
export default function NibbetRedeemQR({ params: { redeem } }: { params: { redeem?: unknown } }) {
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.nibbetRedeemQR)} wrapInSafeArea>
      <CorlaHeader />
      <NibbetRedeemQRComponent qrString={redeem ? String(redeem) : undefined} />
    </ScreenWrapper>
  );
}
