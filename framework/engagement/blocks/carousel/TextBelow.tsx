import type { ContentRecord, EngagementBlock } from '@framework/engagement/records';
import { toNumber } from '@framework/engagement/render/insets';
import { listRecords } from '@framework/engagement/service/listRecords';
import { type ColorValue, View } from 'react-native';
import { drawSlide } from './drawSlide';

export type TextBelowRecord = {
  enabled?: boolean;
  options?: { padding?: number | string; backgroundColor?: ColorValue };
  items?: readonly EngagementBlock[];
};

export const hasTextBelow = ({ enabled, items }: TextBelowRecord = {}): boolean =>
  Boolean(enabled) && listRecords(items).length > 0;

/** The blocks below a slide's main block. */
export const TextBelow = ({ given, items, options }: TextBelowRecord & { given: ContentRecord }) => (
  <View style={{ backgroundColor: options?.backgroundColor, padding: toNumber(options?.padding) }}>
    {listRecords(items).map((block, place) => drawSlide(block, given, place))}
  </View>
);
