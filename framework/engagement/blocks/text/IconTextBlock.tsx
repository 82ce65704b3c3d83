import { ArrowIcon } from '@framework/engagement/blocks/action/ArrowIcon';
import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { useConditionalAction, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { Pressable } from '@platform/controls/pressable';
import { type Role, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DividerBlock, type DividerRecord } from './DividerBlock';
import { IconPicture, type IconRecord } from './IconPicture';
import { TextBlock, type TextRecord } from './TextBlock';

type Contents = {
  Image?: IconRecord;
  Eyebrow?: TextRecord & { enabled?: boolean };
  Text?: TextRecord;
  CTA?: CTARecord & { enabled?: boolean };
  /** The arrow at the end. */
  Icon?: {
    type?: string;
    iconStyle?: StyleProp<ViewStyle>;
    accessibilityLabel?: string;
    accessibilityRole?: Role;
  };
  Divider?: DividerRecord;
};

type Props = {
  contents?: Contents;
  containerStyle?: StyleProp<ViewStyle>;
  verticalAlignment?: string;
  imageAlignment?: string;
  link?: string;
  tag?: string;
  cid?: string;
  activeOpacity?: number;
  plausibleService?: PlausibleService;
};

/** A row that can be pressed: a small picture, texts, and an arrow. */
export function IconTextBlock(props: Props) {
  const { cid, containerStyle, contents = {}, imageAlignment, link, plausibleService, tag } = props;
  const { CTA, Divider, Eyebrow, Icon, Image, Text } = contents;
  const press = useConditionalAction(plausibleService);
  const opacity = usePressedOpacity(props.activeOpacity);
  const isReversed = imageAlignment === 'right';
  return (
    <View style={styles.block}>
      <Pressable
        activeOpacity={opacity}
        onPress={() => press({ link, tag, componentId: cid })}
        style={containerStyle}
      >
        <View
          style={[styles.row, props.verticalAlignment === 'top' && styles.top, isReversed && styles.reversed]}
        >
          {Image && <IconPicture icon={Image} side={isReversed ? 'right' : 'left'} />}
          <View style={styles.texts}>
            {Eyebrow?.enabled && <TextBlock {...Eyebrow} />}
            <TextBlock {...Text} />
            {CTA?.enabled && <CTABlock {...CTA} />}
          </View>
          {Icon && (
            <View aria-label={Icon.accessibilityLabel} role={Icon.accessibilityRole}>
              <ArrowIcon style={Icon.iconStyle} type={Icon.type ?? 'rightArrow'} />
            </View>
          )}
        </View>
      </Pressable>
      {Divider && <DividerBlock {...Divider} />}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { width: '100%' },
  reversed: { flexDirection: 'row-reverse' },
  row: { alignItems: 'center', flexDirection: 'row' },
  texts: { flex: 1 },
  top: { alignItems: 'flex-start' },
});
