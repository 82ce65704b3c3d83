import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { CardContext } from '@framework/engagement/render/contexts';
import { boolean } from '@framework/guards/readers';
import { memo } from 'react';
import { View } from 'react-native';
import { cardFields } from './CardRecord';
import { useCard } from './useCard';

/** A card: blocks that together stand for a post, and open it when they are pressed. */
export const Card = defineBlock(
  { ...cardFields, /** The card itself takes no press, only the blocks in it do. */ plainCard: boolean },
  memo(function Card({ children, plainCard, ...record }) {
    const pressed = useCard(record, record.plausibleService);
    if (plainCard) {
      return (
        <CardContext value={pressed.card}>
          <View style={record.containerStyle}>{children}</View>
        </CardContext>
      );
    }
    return (
      <PressableBlocks {...pressed} style={record.containerStyle}>
        {children}
      </PressableBlocks>
    );
  }),
  { mayFillPage: true },
);

/** The block of a card's story. It adds nothing to the blocks in it. */
export const Story = defineBlock({}, ({ children }) => children);
