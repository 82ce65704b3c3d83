import { ShareIcon } from '@framework/engagement/blocks/action/ShareIcon';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { translate } from '@framework/engagement/feedHandlers';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { plausibleService } from '@framework/engagement/services';
import { fieldsOf, readBoolean, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { shareText } from '@platform/device/share';
import { Text } from '@platform/media/text';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconButton, iconStyleFields } from './IconButton';

/** Shares a link through the platform's share sheet. */
export const InteractiveShare = defineBlock(
  {
    sharedUrl: readText,
    showLabel: readBoolean,
    styles: fieldsOf({ ...iconStyleFields, labelStyles: readTextStyle }),
  },
  memo(function InteractiveShare(record) {
    const { accessibilityLabel, bgPadding, cid, feedType, sharedUrl } = record;
    const { reportsClicks, showLabel, styles: customStyles } = record;
    const { id, name } = usePostInfo();
    const share = () => {
      if (reportsClicks) {
        const post = { cid, feedType, postId: id, postTitle: name };
        plausibleService.trackClickEvent({ ...post, clickType: 'share-clicked', sharedUrl });
      }
      shareText('Share Message', { title: sharedUrl, url: sharedUrl }).catch(console.error);
    };
    return (
      <View style={[styles.frame, customStyles?.outerContainerStyles]}>
        <IconButton
          bgPadding={bgPadding}
          label={accessibilityLabel ?? translate('share')}
          onPress={share}
          styles={customStyles}
        >
          <ShareIcon color={customStyles?.imageStylesDefault?.tintColor} />
        </IconButton>
        {showLabel && (
          <Text aria-hidden style={[styles.label, customStyles?.labelStyles]}>
            {translate('share')}
          </Text>
        )}
      </View>
    );
  }),
);

const styles = StyleSheet.create({
  frame: { alignItems: 'center' },
  label: { fontSize: 12, fontWeight: '500', letterSpacing: 0.1, lineHeight: 14.06, marginTop: 8 },
});
