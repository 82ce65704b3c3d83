import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { translate } from '@framework/engagement/feedHandlers';
import { fieldsOf, readText } from '@framework/guards/readers';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { IconButton, iconStyleFields } from './IconButton';
import { useLike } from './useAnswer';

/** A heart button to like something. */
export const InteractiveLike = defineBlock(
  { likeData: fieldsOf({ segmentationKey: readText }), styles: fieldsOf(iconStyleFields) },
  memo(function InteractiveLike(record) {
    const { accessibilityLabel, bgPadding, styles: customStyles } = record;
    const { isLiked, isSending, like } = useLike(record);
    const { tintColor = '#000' } =
      (isLiked ? customStyles?.imageStylesSelected : customStyles?.imageStylesDefault) ?? {};
    return (
      <View style={[styles.frame, customStyles?.outerContainerStyles]}>
        <IconButton
          bgPadding={bgPadding}
          isSelected={Boolean(isLiked)}
          isSending={isSending}
          label={accessibilityLabel ?? translate('like')}
          onPress={like}
          styles={customStyles}
        >
          <Svg height="100%" viewBox="0 0 32 32" width="100%">
            <Path
              d="M16 28C6 20 3 15.5 3 11A7 7 0 0 1 16 8 7 7 0 0 1 29 11C29 15.5 26 20 16 28Z"
              fill={isLiked ? tintColor : 'none'}
              stroke={tintColor}
              strokeLinejoin="round"
              strokeWidth={2}
            />
          </Svg>
        </IconButton>
      </View>
    );
  }),
);

const styles = StyleSheet.create({ frame: { alignItems: 'flex-end' } });
