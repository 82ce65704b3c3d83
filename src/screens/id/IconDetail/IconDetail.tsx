import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { customerOfferQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Pressable } from '@/components/ui/Pressable';
import { OFFER_TYPE } from '@/core/enums/loyalty';
import { cleanText } from '@/core/utilities/text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AboutSection } from '@/screens/id/AboutSection';
import { type AppIcon, defaultIcon, toAppIcon, translateIcon } from '@/screens/id/appIcons/appIcon';
import { SetIconLabel } from '@/screens/id/appIcons/SetIconLabel';
import { useAppIcon, useLoadActiveIcon } from '@/screens/id/appIcons/useAppIcon';
import { useIconTranslations } from '@/screens/id/appIcons/useIconTranslations';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { appIcons, getAppIconName } from '@/theme/images/appIcons';
import { assetsImages } from '@/theme/images/assetsImages';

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
      {icon ? <IconStory icon={icon} /> : <LoadingScreen />}
    </MemberPage>
  );
}

/** Whether an icon was made in collaboration with another brand. */
const isCollaboration = ({ fileKey }: AppIcon): boolean => /^With__|Collaboration/.test(fileKey ?? '');

/** An app icon with its story and gallery. A press sets or removes the icon. */
function IconStory({ icon }: { icon: AppIcon }) {
  const { buttonProps, labelProps } = useAppIcon(icon);
  useLoadActiveIcon();
  return (
    <>
      <Pressable {...buttonProps} style={styles.panel}>
        <Image resizeMode="cover" source={assetsImages.myIcons.patternBG} style={styles.pattern} />
        <View style={styles.overlay}>
          <Image source={appIcons(getAppIconName(icon.fileKey ?? undefined))} style={styles.icon} />
          <SetIconLabel {...labelProps} type="proxima-xs" />
        </View>
        {isCollaboration(icon) && (
          <Image resizeMode="contain" source={assetsImages.myIcons.collaborationBadge} style={styles.badge} />
        )}
      </Pressable>
      <AboutSection
        gallery={icon.galleryUrls}
        text={icon.body && cleanText(icon.body)}
        title={`${i18n.string(keys.iconDetail.about)}:`}
      />
    </>
  );
}

const styles = StyleSheet.create({
  // The badge overlaps the text below.
  panel: { zIndex: 1 },
  pattern: { ...StyleSheet.absoluteFill, height: '100%', width: '100%' },
  overlay: { alignItems: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)', gap: 24, paddingVertical: 40 },
  icon: { borderRadius: 17, height: 256, width: 256 },
  badge: { aspectRatio: 0.925, bottom: -75, height: 60, position: 'absolute', right: 20 },
});
