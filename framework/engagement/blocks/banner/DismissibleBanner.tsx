import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { Box, boxFields } from '@framework/engagement/blocks/layout/Container';
import { staticBlocksExcept } from '@framework/engagement/blocks/registry';
import { translate } from '@framework/engagement/feedHandlers';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { addInsets } from '@framework/engagement/render/insets';
import { MAX_PARENT_WIDTH } from '@framework/engagement/render/placement';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { readNumber, readText } from '@framework/guards/readers';
import { Pressable } from '@platform/controls/pressable';
import { getAllKeys, multiSet } from '@platform/storage/storage';
import { memo, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';

const getKey = (id: string) => `DismissibleBanner_${id}`;

/** Earlier versions of the app also stored a banner's position, or omitted the "cid" part of the key. */
async function wasDismissed(id: string): Promise<boolean> {
  const key = getKey(id);
  const matches = (name: string) =>
    name === key || name === key.replace(':cid:', ':') || /^:(?:idx|in):\d+$/.test(name.replace(key, ''));
  return (await getAllKeys()).some(matches);
}

/** Closes a banner permanently on this device. A banner without an id reappears on the next mount. */
function useDismissal(id?: string) {
  // Hidden until storage has been read, so that a closed banner doesn't flash.
  const [isVisible, setVisible] = useState(!id);
  useEffect(() => {
    if (!id) return;
    wasDismissed(id)
      .then((isDismissed) => setVisible(!isDismissed))
      .catch(console.warn);
  }, [id]);
  const dismiss = () => {
    const stored = id ? multiSet([[getKey(id), 'true']]) : Promise.resolve();
    stored.then(() => setVisible(false)).catch(console.warn);
  };
  return { dismiss, isVisible };
}

export const bannerBlocks = staticBlocksExcept('DismissibleBanner');

/** Blocks that the shopper can close permanently. */
export const DismissibleBanner = defineBlock(
  {
    ...boxFields,
    items: blocks,
    /** The URL that a press on the banner opens. */
    link: readText,
    tag: readText,
    /** "dark" or "light". */
    iconColor: readText,
    activeOpacity: readNumber,
  },
  memo(function DismissibleBanner(props) {
    const { activeOpacity, containerStyle, id: bannerId, items = [], link, tag } = props;
    const { dismiss, isVisible } = useDismissal(bannerId);
    const { handleAction, post } = useContext(EngagementContext);
    const isLink = typeof link === 'string';
    if (!isVisible) return null;

    const cardContainerStyle = addInsets(containerStyle, props.cardContainerStyle);
    const box = items.length > 0 && (
      <Box {...props}>{renderBlockList(bannerBlocks, items, () => ({ cardContainerStyle }))}</Box>
    );
    const follow = () =>
      handleAction?.({ ...post, type: 'deep-link', value: link, tag, componentId: props.cid });
    const { marginRight, marginTop } = containerStyle ?? {};
    return (
      <View style={MAX_PARENT_WIDTH}>
        {isLink ? (
          <PressableBlocks activeOpacity={activeOpacity || 1} hasTarget press={follow}>
            {box}
          </PressableBlocks>
        ) : (
          box
        )}
        <Pressable
          accessibilityLabel={translate('close')}
          accessibilityRole="button"
          activeOpacity={(!isLink && activeOpacity) || 1}
          onPress={dismiss}
          style={[styles.close, { marginRight, marginTop }]}
        >
          <CloseIcon isDark={props.iconColor === 'dark'} />
        </Pressable>
      </View>
    );
  }),
  { canFillPage: true },
);

const styles = StyleSheet.create({ close: { position: 'absolute', right: -5, top: -5, zIndex: 1 } });

const DARK = '#1f2022';
const LIGHT = '#fff';

/** A close icon with a contrasting disc behind it, so that it is visible on any image. */
export function CloseIcon({ isDark }: { isDark: boolean }) {
  const [strokeColor, background] = isDark ? [DARK, LIGHT] : [LIGHT, DARK];
  return (
    <Svg aria-hidden height={60} viewBox="0 0 60 60" width={60}>
      <Circle cx={30} cy={30} fill={background} fillOpacity={0.85} r={14} />
      <Path d="M25 25L35 35M35 25L25 35" stroke={strokeColor} strokeLinecap="round" strokeWidth={1.5} />
    </Svg>
  );
}
