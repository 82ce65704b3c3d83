import { PressableBlocks } from '@framework/engagement/blocks/action/PressableBlocks';
import { defineBlock } from '@framework/engagement/blocks/defineBlock';
import { CardContext } from '@framework/engagement/render/contexts';
import { cardFields, useCard } from '@framework/engagement/render/presses';
import { readBoolean } from '@framework/guards/readers';
import { memo } from 'react';
import { View } from 'react-native';

/** A card: blocks that represent a post, and open it when pressed. */
export const Card = defineBlock(
  {
    ...cardFields,
    /** Only the blocks inside the card can be pressed, not the card itself. */
    plainCard: readBoolean,
  },
  memo(function Card({ children, plainCard, ...record }) {
    const cardPress = useCard(record, record.reportsClicks);
    if (plainCard) {
      return (
        <CardContext value={cardPress.card}>
          <View style={record.containerStyle}>{children}</View>
        </CardContext>
      );
    }
    return (
      <PressableBlocks {...cardPress} style={record.containerStyle}>
        {children}
      </PressableBlocks>
    );
  }),
  { canFillPage: true },
);

/** The block of a card's story. Renders only its children. */
export const Story = defineBlock({}, ({ children }) => children);
