import { CTABlock, type CTARecord } from '@framework/engagement/blocks/action/CTABlock';
import { isAccessible } from '@framework/engagement/render/blockHelpers';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextBlock, type TextRecord } from './TextBlock';

type Props = {
  contents?: { Eyebrow?: TextRecord & { enabled?: boolean }; Text?: TextRecord; CTA?: CTARecord };
  containerStyle?: StyleProp<ViewStyle>;
};

/** A text with a button under it, and a line above it where it is wanted. */
export function TextBannerBlock({ containerStyle, contents = {} }: Props) {
  const { CTA, Eyebrow, Text } = contents;
  return (
    <View accessible={isAccessible(Text?.accessibilityLabel, Text?.accessibilityRole)} style={containerStyle}>
      {Eyebrow?.enabled && <TextBlock {...Eyebrow} />}
      <TextBlock {...Text} />
      <CTABlock {...CTA} />
    </View>
  );
}
