import { Box, type BoxRecord } from '@framework/engagement/blocks/layout/Box';
import { stillBlocksBut } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { CardContext, EngagementContext } from '@framework/engagement/render/contexts';
import { drawBlocks } from '@framework/engagement/render/drawBlock';
import { addInsets } from '@framework/engagement/render/insets';
import { usePostFacts, usePressedOpacity } from '@framework/engagement/render/useConditionalAction';
import { getWord } from '@framework/engagement/render/words';
import { emit } from '@framework/engagement/service/deviceEvents';
import { listRecords } from '@framework/engagement/service/listRecords';
import { Pressable } from '@platform/controls/pressable';
import { multiGet, multiSet } from '@platform/storage/storage';
import { useContext, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseIcon } from './CloseIcon';

const getKey = (id: string) => `DismissibleBanner_${id}`;

/** Closes a banner for good on this device. A banner without an id comes back the next time that it is drawn. */
function useDismissal(id?: string) {
  // Hidden until the device has been asked, so that a closed banner does not show for a moment.
  const [isShown, setShown] = useState(!id);
  const load = useEffectEvent(() => {
    if (!id) return;
    multiGet([getKey(id)])
      .then(([entry]) => setShown(entry?.[1] == null))
      .catch(console.warn);
  });
  useEffect(() => load(), []);
  const dismiss = () => {
    const kept = id ? multiSet([[getKey(id), 'true']]) : Promise.resolve();
    kept.then(() => setShown(false)).catch(console.warn);
  };
  return { dismiss, isShown };
}

type Props = BoxRecord & {
  id?: string;
  postId?: string;
  cid?: string;
  items?: readonly EngagementBlock[];
  /** The address that a press on the banner opens. */
  link?: unknown;
  tag?: string;
  cardContainerStyle?: object;
  /** "dark" or "light". */
  iconColor?: string;
  activeOpacity?: number;
};

export const bannerBlocks = stillBlocksBut('DismissibleBanner');

function getBannerId({ cid, id, items, postId }: Props): string | undefined {
  const part = cid || listRecords(items)[0]?.id;
  return id || (postId && `${postId}:${part ?? ''}`);
}

/** Blocks that the shopper can close for good. */
export function DismissibleBanner(props: Props) {
  const { activeOpacity, containerStyle, items, link, tag } = props;
  const bannerId = getBannerId(props);
  const { dismiss, isShown } = useDismissal(bannerId);
  const { contentType, handleAction, name: title } = useContext(EngagementContext);
  const { id } = useContext(CardContext);
  const facts = usePostFacts();
  const isLink = typeof link === 'string';
  const opacity = usePressedOpacity(activeOpacity);
  const closeOpacity = usePressedOpacity(isLink ? undefined : activeOpacity);
  if (!isShown) return null;

  const blocks = listRecords(items);
  const cardContainerStyle = addInsets(containerStyle, props.cardContainerStyle);
  const box = blocks.length > 0 && (
    <Box {...props}>{drawBlocks(bannerBlocks, blocks, () => ({ cardContainerStyle }))}</Box>
  );
  const follow = () =>
    handleAction?.({ ...facts, type: 'deep-link', value: link, tag, componentId: props.cid });
  const close = () => {
    emit('dismissBanner', { title, value: link, bannerId, id, tag, contentType });
    dismiss();
  };
  const { marginRight, marginTop } = containerStyle ?? {};
  return (
    <View>
      {isLink ? (
        <Pressable activeOpacity={opacity} onPress={follow}>
          {box}
        </Pressable>
      ) : (
        box
      )}
      <Pressable
        accessibilityLabel={getWord('close')}
        accessibilityRole="button"
        activeOpacity={closeOpacity}
        onPress={close}
        style={[styles.close, { marginRight, marginTop }]}
      >
        <CloseIcon isDark={props.iconColor === 'dark'} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({ close: { position: 'absolute', right: -5, top: -5, zIndex: 1 } });
