import { StyleSheet, View } from 'react-native';
import { iconsQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { useIconTranslations } from '@/screens/id/appIcons/useIconTranslations';
import { useLoadActiveIcon } from '@/screens/id/appIcons/useLoadActiveIcon';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { getNewestOfferId, getSelectableIcons } from './getSelectableIcons';
import { MyIconsCard } from './MyIconsCard';

/** Lets members change the app's icon on the home screen. */
export default function MyIcons() {
  const icons = useDefinedPagedQuery(iconsQuery());
  return (
    <MemberPage onRefresh={() => icons.reload()} title={i18n.string(keys.screenTitles.myIcons)}>
      <QueryContent query={icons}>{() => <Icons />}</QueryContent>
    </MemberPage>
  );
}

/** The member's app icons, the default one first. */
function Icons() {
  const { isPending, translations } = useIconTranslations();
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPagedQuery(iconsQuery());
  useLoadActiveIcon();
  if (isPending) return <LoadingScreen />;
  const offers = infiniteDataToData(data, getNodes) ?? [];
  const newestId = getNewestOfferId(offers);
  const { description, wantMore } = keys.myIcons;
  return (
    <View style={styles.page}>
      <Text lineHeight={24} style={styles.introduction} type="georgia-md">
        {i18n.string(description)}
      </Text>
      {getSelectableIcons(offers, translations).map((icon) => (
        <MyIconsCard icon={icon} isNewlyUnlocked={icon.id === newestId} key={icon.id} />
      ))}
      <ShowMore
        handleShowMorePress={fetchNextPage}
        hasNextPage={hasNextPage}
        isFetchingNextPage={isFetchingNextPage}
      />
      <View style={styles.more}>
        <Text accessibilityRole="header" textAlign="center" type="georgia-xl">
          {i18n.string(wantMore.title)}
        </Text>
        <Text lineHeight={24} textAlign="center" type="georgia-md">
          {i18n.string(wantMore.description)}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16, paddingHorizontal: 20 },
  introduction: { marginBottom: 8 },
  more: { gap: 8, marginHorizontal: 20, marginTop: 24 },
});
