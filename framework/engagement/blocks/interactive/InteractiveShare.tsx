import { ShareIcon } from '@framework/engagement/blocks/action/ShareIcon';
import { getWord } from '@framework/engagement/render/words';
import { shareText } from '@platform/device/share';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { IconButton, type IconRecord } from './IconButton';
import type { InteractiveRecord } from './useAnswer';

type Props = InteractiveRecord &
  IconRecord & {
    sharedUrl?: string;
    showLabel?: boolean;
    styles?: IconRecord['styles'] & { labelStyles?: StyleProp<TextStyle> };
  };

/** Shares a link through the sheet of the platform. */
export const InteractiveShare = memo(function InteractiveShare(record: Props) {
  const { accessibilityLabel, bgPadding, cid, feedType, name, postId, sharedUrl } = record;
  const { plausibleService, showLabel, styles: look } = record;
  const share = () => {
    const post = { cid, feedType, postId, postTitle: name };
    plausibleService?.trackClickEvent({ ...post, clickType: 'share-clicked', sharedUrl });
    shareText('Share Message', { title: sharedUrl, url: sharedUrl }).catch(console.error);
  };
  return (
    <View style={[styles.frame, look?.outerContainerStyles]}>
      <IconButton
        bgPadding={bgPadding}
        label={accessibilityLabel ?? getWord('share')}
        onPress={share}
        styles={look}
      >
        <ShareIcon color={look?.imageStylesDefault?.tintColor} />
      </IconButton>
      {showLabel && (
        <Text aria-hidden style={[styles.label, look?.labelStyles]}>
          {getWord('share')}
        </Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  label: { fontSize: 12, fontWeight: '500', letterSpacing: 0.1, lineHeight: 14.06, marginTop: 8 },
});
