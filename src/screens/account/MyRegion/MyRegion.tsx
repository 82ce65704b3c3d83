import { useRef, useState } from 'react';
import { Image, ScrollView, View } from 'react-native';
import { DownCaretIcon, UpCaretIcon } from '@/components/ui/CaretIcons';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { Pressable } from '@/components/ui/Pressable';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import type { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { changeRegion } from '@/screens/start/region/changeRegion';
import { type AnchorRect, measureAnchor } from '@/screens/start/region/measureAnchor';
import { RegionPopover } from '@/screens/start/region/RegionPopover';
import { getRegionName } from '@/screens/start/region/regionNames';
import { regionIcons } from '@/theme/images/regionIcons';
import { createStyles, useStyles } from '@/theme/styles';

/** Selects the region to shop in. The app restarts there, after a confirmation. */
export default function MyRegion() {
  const { palette, styles } = useStyles(stylesFactory);
  const { pop } = useNavigator();
  const locale = useLocale();
  const [selected, setSelected] = useState<REGION>();
  const [anchorRect, setAnchorRect] = useState<AnchorRect>();
  const [isOpen, setOpen] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
  const anchorRef = useRef<View>(null);
  const restart = useAction('change-region', changeRegion);
  if (!locale) return null;

  const region = selected ?? locale.region;
  const open = async () => {
    setAnchorRect(await measureAnchor(anchorRef));
    setOpen(true);
  };
  const select = (newRegion: REGION) => {
    setSelected(newRegion);
    setOpen(false);
  };
  const cancel = () => {
    setSelected(undefined);
    setConfirming(false);
  };
  const Caret = isOpen ? UpCaretIcon : DownCaretIcon;

  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader
        onBackPress={pop}
        renderTitle={({ title }) => (
          <View style={styles.title}>
            <Image source={locale.regionIcon} style={styles.icon} />
            <Text adjustsFontSizeToFit numberOfLines={2} type="proxima-bold-2xs">
              {title}
            </Text>
          </View>
        )}
        title={i18n.string(keys.id.region.title)}
      />
      <View style={styles.content}>
        <View>
          <Text accessibilityRole="header" type="georgia-xl">
            {i18n.string(keys.id.region.switchRegions)}
          </Text>
          <Pressable accessibilityRole="button" aria-expanded={isOpen} onPress={open}>
            <View ref={anchorRef} style={styles.dropdown}>
              <Image source={regionIcons[region]} style={styles.icon} />
              <Text style={styles.name} type="proxima-medium-xs">
                {getRegionName(region)}
              </Text>
              <Caret color={palette.iconPrimary} height={7} width={11} />
            </View>
          </Pressable>
        </View>
        <CTAButton
          handleOnPress={() => (region === locale.region ? pop() : setConfirming(true))}
          loading={restart.loading}
          text={i18n.string(keys.id.region.done)}
        />
      </View>
      <ConfirmRestart
        loading={restart.loading}
        onClose={cancel}
        onConfirm={() => restart.handleOnPress(region)}
        visible={isConfirming}
      />
      <RegionPopover
        anchorRect={anchorRect}
        hideBackdropDim
        onClose={() => setOpen(false)}
        onSelect={select}
        selected={region}
        visible={isOpen}
      />
    </ScreenWrapper>
  );
}

type ConfirmProps = { loading: boolean; onClose: () => void; onConfirm: () => void; visible: boolean };

/** Confirms before the app restarts in another region. */
function ConfirmRestart({ loading, onClose, onConfirm, visible }: ConfirmProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const { cancel, continue: confirm, modalHeader, modalRestartMessage } = keys.id.user.region;
  const title = i18n.string(modalHeader);
  return (
    <Sheet
      closeLabel="Close the modal!"
      isOpen={visible}
      onClose={onClose}
      slidesIn
      style={styles.sheet}
      title={title}
    >
      {/* Scrolls on small phones with large text. */}
      <ScrollView contentContainerStyle={styles.question}>
        <Text accessibilityRole="header" textAlign="center" type="georgia-lg">
          {title}
        </Text>
        <Text color={palette.textError} fontSize={10} style={styles.message} textAlign="center">
          {i18n.string(modalRestartMessage)}
        </Text>
        <CTAButton handleOnPress={onConfirm} loading={loading} text={i18n.string(confirm)} />
        <CTAButton
          handleOnPress={onClose}
          style={styles.cancel}
          text={i18n.string(cancel)}
          type="secondary"
        />
      </ScrollView>
    </Sheet>
  );
}

const stylesFactory = createStyles(({ iconPrimary }) => ({
  title: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  icon: { height: 13, width: 13 },
  content: {
    flex: 1,
    justifyContent: 'space-between',
    paddingBottom: 32,
    paddingHorizontal: 20,
    paddingTop: 20,
  },
  dropdown: {
    alignItems: 'center',
    borderColor: iconPrimary,
    borderWidth: 1,
    flexDirection: 'row',
    gap: 6,
    marginTop: 24,
    minHeight: 48,
    paddingHorizontal: 16,
  },
  name: { flex: 1 },
  sheet: { minHeight: '50%' },
  question: { paddingBottom: 20, paddingHorizontal: 20, paddingTop: 43 },
  message: { marginBottom: 67, marginTop: 50 },
  cancel: { marginTop: 20 },
}));
