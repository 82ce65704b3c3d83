import { Image, View } from 'react-native';
import { iconsQuery } from '@/backend/loyalty/queries/offers';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { ShowMore } from '@/navigation/page/ShowMore';
import { type AppIcon, getNewestOfferId, getSelectableIcons } from '@/screens/id/appIcons/appIcon';
import { SetIconLabel } from '@/screens/id/appIcons/SetIconLabel';
import { useAppIcon, useLoadActiveIcon } from '@/screens/id/appIcons/useAppIcon';
import { useIconTranslations } from '@/screens/id/appIcons/useIconTranslations';
import { MemberPage } from '@/screens/id/MemberPage/MemberPage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { appIcons, getAppIconName } from '@/theme/images/appIcons';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

const strings = keys.myIcons;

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
  const { styles } = useStyles(stylesFactory);
  const { isPending, translations } = useIconTranslations();
  const { data, fetchNextPage, hasNextPage, isFetchingNextPage } = useDefinedPagedQuery(iconsQuery());
  useLoadActiveIcon();
  if (isPending) return <LoadingScreen />;
  const offers = infiniteDataToData(data, getNodes) ?? [];
  const newestId = getNewestOfferId(offers);
  return (
    <View style={styles.page}>
      <Text lineHeight={24} style={styles.introduction} type="georgia-md">
        {i18n.string(strings.description)}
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
          {i18n.string(strings.wantMore.title)}
        </Text>
        <Text lineHeight={24} textAlign="center" type="georgia-md">
          {i18n.string(strings.wantMore.description)}
        </Text>
      </View>
    </View>
  );
}

type Props = { icon: AppIcon; isNewlyUnlocked: boolean };

/** An app icon, with buttons to open its story and to set it. */
function MyIconsCard({ icon, isNewlyUnlocked }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { buttonProps, isActive, labelProps } = useAppIcon(icon);
  const { status, viewDetails } = strings.card;
  const notes = [isActive && status.currentIcon, isNewlyUnlocked && status.newlyUnlocked];
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View>
          <Image source={appIcons(getAppIconName(icon.fileKey ?? undefined))} style={styles.icon} />
          {isActive && (
            <View style={styles.badge}>
              <Image source={assetsImages.ghostStar} style={styles.star} />
            </View>
          )}
        </View>
        <View style={styles.textContainer}>
          <Text fontSize={19} lineHeight={27} type="georgia-xl">
            {icon.title}
          </Text>
          {notes.map(
            (note) =>
              note && (
                <Text color={palette.textSuccess} key={note} type="proxima-2xs">
                  {i18n.string(note)}
                </Text>
              ),
          )}
        </View>
      </View>
      <View style={styles.buttons}>
        <Pressable
          accessibilityLabel={i18n.string(viewDetails)}
          accessibilityRole="button"
          onPress={() => open(`/id/myicons/${icon.id}`)}
          style={styles.details}
        >
          <Text type="proxima-2xs">{i18n.string(viewDetails)}</Text>
        </Pressable>
        <Pressable {...buttonProps} style={styles.set}>
          <SetIconLabel {...labelProps} type="proxima-2xs" />
        </Pressable>
      </View>
    </View>
  );
}

const ICON_SIZE = 80;
const BADGE_SIZE = 32;

const stylesFactory = createStyles(({ black, separatorPrimary }) => ({
  page: { gap: 16, paddingHorizontal: 20 },
  introduction: { marginBottom: 8 },
  more: { gap: 8, marginHorizontal: 20, marginTop: 24 },
  card: { borderColor: separatorPrimary, borderWidth: 1 },
  top: { alignItems: 'center', flexDirection: 'row', gap: 20, padding: 20 },
  icon: {
    borderColor: separatorPrimary,
    borderRadius: 17,
    borderWidth: 1,
    height: ICON_SIZE,
    width: ICON_SIZE,
  },
  badge: {
    alignItems: 'center',
    backgroundColor: black,
    borderRadius: BADGE_SIZE / 2,
    height: BADGE_SIZE,
    justifyContent: 'center',
    left: -12,
    position: 'absolute',
    top: -12,
    width: BADGE_SIZE,
  },
  star: { height: 16, width: 16 },
  textContainer: { flex: 1, gap: 4 },
  buttons: { borderColor: separatorPrimary, borderTopWidth: 1, flexDirection: 'row' },
  details: {
    borderColor: separatorPrimary,
    borderRightWidth: 1,
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 16,
  },
  set: { alignItems: 'center', flex: 1, justifyContent: 'center', minHeight: 44, paddingHorizontal: 12 },
}));
