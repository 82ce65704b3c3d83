/*
 * A button that is labelled with the current region and opens `RegionSheet` to pick another one.
 */
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { CTAButtonTypes } from '@/components/ui/CTAButton/types';
import { useLocale } from '@/core/locale/useLocale';
import { useModals } from '@/navigation/modals';
import { changeRegion } from '@/screens/start/region/changeRegion';
import { getRegionName } from '@/screens/start/region/regionNames';
import { RegionSheet } from './RegionSheet';

/** Shows the region in force, and changes it. */
export function Region() {
  // Undefined while there is no locale; `getRegionName` receives it as it is.
  const region = useLocale()?.region;
  const { showModal } = useModals();
  const change = async () => {
    // Closing the sheet gives no value, and picking the current region changes nothing, so neither
    // reaches `changeRegion`.
    const chosen = await showModal(RegionSheet);
    if (chosen && chosen !== region) await changeRegion(chosen);
  };
  return <CTAButton handleOnPress={change} text={getRegionName(region)} type={CTAButtonTypes.secondary} />;
}
