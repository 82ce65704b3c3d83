import { CardContext } from '@framework/engagement/render/contexts';
import { memo, type PropsWithChildren } from 'react';
import { View } from 'react-native';
import type { CardRecord } from './CardRecord';
import { PressableCard } from './PressableCard';
import { useCard } from './useCard';

type Props = PropsWithChildren<
  CardRecord & { /** Is not pressed itself, only what lies in it. */ plainCard?: boolean }
>;

/** Any blocks, which stand for a post together. */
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

/** What a card opens: nothing but the blocks in it. */
export const Story = ({ children }: PropsWithChildren) => children;
