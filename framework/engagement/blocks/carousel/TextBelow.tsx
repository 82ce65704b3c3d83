import { blocks } from '@framework/engagement/blocks/fields';
import type { ContentRecord } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { filterObjects } from '@framework/engagement/service/filterObjects';
import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { View } from 'react-native';
import { renderSlide } from './renderSlide';

export const textBelow = fieldsOf({
  enabled: readBoolean,
  options: fieldsOf({ padding: readNumber, backgroundColor: readText }),
  items: blocks,
});

type TextBelowRecord = Read<typeof textBelow>;

export const hasTextBelow = ({ enabled, items }: TextBelowRecord = {}): boolean =>
  Boolean(enabled) && filterObjects(items).length > 0;

/** The blocks below a slide's main block. */
export const TextBelow = ({
  blockProps,
  items,
  options,
}: TextBelowRecord & { blockProps: ContentRecord }) => (
  <View style={{ backgroundColor: options?.backgroundColor, padding: toNumber(options?.padding) }}>
    {filterObjects(items).map((block, index) => renderSlide(block, blockProps, index))}
  </View>
);
