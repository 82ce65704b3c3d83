import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { resolveBorderRadius } from '@framework/guards/viewProps';
import { extractContainerStyles } from '@framework/ui-kit/style/extractStyles';
import { SnapToPageContext } from '@platform/controls/nestedList';
import { use, useContext, useRef } from 'react';
import { ScrollView, type ScrollViewProps } from 'react-native';
import { ScrollerContext, useScrollAnchorRef } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & Omit<ScrollViewProps, 'style'>;

function BaseSerializableScrollView({ nativeID, style, ...rest }: Props) {
  const [container, outer] = extractContainerStyles(style);
  const anchorRef = useScrollAnchorRef(nativeID);
  const scrollViewRef = useRef<ScrollView>(null);
  const outermost = useContext(ScrollerContext) ?? scrollViewRef;
  return (
    <ScrollerContext value={outermost}>
      <ScrollView
        contentContainerStyle={container}
        // A press on a button counts even while the keyboard is open.
        keyboardShouldPersistTaps="handled"
        nativeID={nativeID}
        // The surrounding page scrolls, too.
        nestedScrollEnabled
        onScrollEndDrag={use(SnapToPageContext)}
        ref={(view) => {
          scrollViewRef.current = view;
          return anchorRef(view);
        }}
        style={resolveBorderRadius(outer)}
        {...rest}
      />
    </ScrollerContext>
  );
}

export const SerializableScrollView = bindComponent(BaseSerializableScrollView, {});
