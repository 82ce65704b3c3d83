import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { withPlainCorners } from '@framework/guards/viewProps';
import { extractContainerStyles } from '@framework/ui-kit/style/extractStyles';
import { SettlePages } from '@platform/controls/listInList';
import { use, useContext, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { ScrollerContext } from '../anchors';
import type { CommonProps } from '../commonProps';
import { useScrollAnchorRef } from './useScrollAnchorRef';

type Props = CommonProps & Omit<ScrollViewProps, 'style'>;

function BaseSerializableScrollView({ nativeID, style, ...more }: Props) {
  const [container, outer] = extractContainerStyles(style);
  const keepAnchor = useScrollAnchorRef(nativeID);
  const own = useRef<ScrollView>(null);
  const outermost = useContext(ScrollerContext) ?? own;
  return (
    <ScrollerContext value={outermost}>
      <ScrollView
        contentContainerStyle={container}
        // A press on a button counts even while the keyboard is open.
        keyboardShouldPersistTaps="handled"
        nativeID={nativeID}
        // The page around this view scrolls, too.
        nestedScrollEnabled
        onScrollEndDrag={use(SettlePages)}
        ref={(view) => {
          own.current = view;
          return keepAnchor(view);
        }}
        style={withPlainCorners(outer)}
        {...more}
      />
    </ScrollerContext>
  );
}

export const SerializableScrollView = bindComponent(BaseSerializableScrollView, {});
