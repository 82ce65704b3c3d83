import { CardContext } from '@framework/engagement/render/contexts';
import { memo, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { CardRecord } from './CardRecord';
import { PressableCard } from './PressableCard';
import { useCard } from './useCard';

type Props = PropsWithChildren<
  CardRecord & { /** The card itself takes no press, only the blocks in it do. */ plainCard?: boolean }
>;

/** A card: blocks that together stand for a post, and open it when they are pressed. */
export const Card = memo(function Card({ children, plainCard, ...record }: Props) {
  const { card, press } = useCard(record, record.plausibleService);
  if (plainCard) {
    return (
      <CardContext value={card}>
        <View style={record.containerStyle}>{children}</View>
      </CardContext>
    );
  }
  return (
    <PressableCard card={card} press={press} style={record.containerStyle}>
      {children}
    </PressableCard>
  );
});

/** The block of a card's story. It adds nothing to the blocks in it. */
export const Story = ({ children }: PropsWithChildren) => children;
