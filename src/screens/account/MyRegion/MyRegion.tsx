import { useRef, useState } from 'react';
import { Image, View } from 'react-native';
import { DownCaretIcon, UpCaretIcon } from '@/components/ui/CaretIcons/CaretIcons';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import type { REGION } from '@/core/enums/regions';
import { useLocale } from '@/core/locale/useLocale';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import { ActionSheetPopover } from '@/screens/start/region/ActionSheetPopover';
import { changeRegion, isRegion } from '@/screens/start/region/changeRegion';
import { type AnchorRect, measureAnchor } from '@/screens/start/region/measureAnchor';
import { getRegionChoices, getRegionName } from '@/screens/start/region/regionNames';
import { regionIcons } from '@/theme/images/regionIcons';
import { createStyles, useStyles } from '@/theme/styles';
import { ConfirmRestart } from './ConfirmRestart';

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
  const select = ({ id }: { id: string }) => {
    if (!isRegion(id)) return;
    setSelected(id);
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
        onConfirm={() => restart.handleOnPress(region)}
        onRequestClose={cancel}
        visible={isConfirming}
      />
      <ActionSheetPopover
        actions={getRegionChoices()}
        anchorRect={anchorRect}
        hideBackdropDim
        onClose={() => setOpen(false)}
        onSelect={select}
        selectedId={region}
        subtitle={i18n.string(keys.id.region.switchRegions)}
        title={getRegionName(region).toUpperCase()}
        visible={isOpen}
      />
    </ScreenWrapper>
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
}));
