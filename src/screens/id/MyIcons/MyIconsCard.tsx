import { Image, View } from 'react-native';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { AppIcon } from '@/screens/id/appIcons/appIcon';
import { SetIconLabel } from '@/screens/id/appIcons/SetIconLabel';
import { useAppIcon } from '@/screens/id/appIcons/useAppIcon';
import { appIcons, iconKeyToFileKey } from '@/theme/images/appIcons';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';

type Props = { icon: AppIcon; isNewlyUnlocked: boolean };

const { status, viewDetails } = keys.myIcons.card;

/** An app icon, with buttons to open its story and to set it. */
export function MyIconsCard({ icon, isNewlyUnlocked }: Props) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const { change, isActive, isChanging, isActiveDefaultIcon, label } = useAppIcon(icon);
  const notes = [isActive && status.currentIcon, isNewlyUnlocked && status.newlyUnlocked];
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View>
          <Image source={appIcons(iconKeyToFileKey(icon.fileKey ?? undefined))} style={styles.icon} />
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
        <Pressable
          accessibilityLabel={label}
          accessibilityRole="button"
          disabled={isActiveDefaultIcon || isChanging}
          onPress={change}
          style={styles.set}
        >
          <SetIconLabel
            isActive={isActive}
            isActiveDefaultIcon={isActiveDefaultIcon}
            label={label}
            type="proxima-2xs"
          />
        </Pressable>
      </View>
    </View>
  );
}

const ICON_SIZE = 80;
const BADGE_SIZE = 32;

const stylesFactory = createStyles(({ black, separatorPrimary }) => ({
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
