import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { defaultIcon, translateIcon } from '@/screens/id/appIcons/appIcon';
import { toAppIcon } from '@/screens/id/appIcons/toAppIcon';
import { useIconTranslations } from '@/screens/id/appIcons/useIconTranslations';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { IconDetailComponent } from './IconDetailComponent';

export default function IconDetail({ params: { offerId } }: { params: { offerId: string } }) {
  const { replace } = useNavigator();
  const isDefault = offerId === defaultIcon.id;
  const { data, isError } = useDefinedQuery(customerOfferQuery(OFFER_TYPE.Icon, offerId), {
    enabled: !isDefault,
  });
  const { isPending, translations } = useIconTranslations();
  const untranslatedIcon = isDefault ? defaultIcon : data?.customerOffer && toAppIcon(data.customerOffer);
  const icon = untranslatedIcon && !isPending ? translateIcon(untranslatedIcon, translations) : undefined;
  // A link may contain the id of an offer that isn't an icon.
  const isMissing = useIsFocused() && (data ? !untranslatedIcon : isError);

  const showAll = useEffectEvent(() => replace('/id/myicons'));
  useEffect(() => {
    if (isMissing) showAll();
  }, [isMissing]);

  return (
    <MemberPage
      title={
        untranslatedIcon?.title ? `${untranslatedIcon.title} ${i18n.string(keys.iconDetail.icon)}` : undefined
      }
    >
      {icon ? <IconDetailComponent icon={icon} /> : <LoadingScreen />}
    </MemberPage>
  );
}
