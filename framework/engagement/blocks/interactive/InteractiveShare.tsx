import { ShareIcon } from '@framework/engagement/blocks/action/ShareBlock';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { translate } from '@framework/engagement/feedHandlers';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { plausibleService } from '@framework/engagement/service/PlausibleService';
import { fieldsOf, readBoolean, readText } from '@framework/guards/readers';
import { readTextStyle } from '@framework/guards/viewProps';
import { shareText } from '@platform/device/share';
import { Text } from '@platform/media/text';
import { memo, useContext } from 'react';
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
    const { post } = useContext(EngagementContext);
    const share = () => {
      if (reportsClicks) {
        const source = { cid, feedType, postId: post?.id, postTitle: post?.name };
        plausibleService.trackClickEvent({ ...source, clickType: 'share-clicked', sharedUrl });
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
