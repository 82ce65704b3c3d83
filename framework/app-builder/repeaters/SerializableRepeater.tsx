import type { ComponentProps } from 'react';
import { SerializableGrid } from '../components/lists/SerializableGrid';
import { SerializableList } from '../components/lists/SerializableList';
import { SerializableVirtualList } from '../components/lists/SerializableVirtualList';
import { bindComponent } from '../dql/binding/bindComponent';
import { SerializableCarousel } from './SerializableCarousel';

type Props = ComponentProps<typeof SerializableCarousel> &
  ComponentProps<typeof SerializableGrid> &
  ComponentProps<typeof SerializableVirtualList> & {
    /** How the items are laid out. */
    type?: string;
    /** Taken for the sake of pages that have it. */
    insertEveryValues?: readonly unknown[];
  };

/** Draws what lies in it for every item of its data, or of what the zone around it offers. */
function BaseSerializableRepeater({ type, ...list }: Props) {
  switch (type) {
    case 'carousel':
      return <SerializableCarousel {...list} />;
    case 'grid':
      return <SerializableGrid {...list} />;
    case 'list':
      return <SerializableList {...list} />;
    default:
      return <SerializableVirtualList {...list} />;
  }
}

const list = { guard: Array.isArray };

export const SerializableRepeater = bindComponent(BaseSerializableRepeater, {
  array: { data: list, insertEveryValues: list },
});
