import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { getUnscrolledTop } from '@platform/layout/unscrolledTop';
import { type RefCallback, useContext, useRef, useState } from 'react';
import type { View, ViewProps } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView } from 'react-native-safe-area-context';
import { useAnchorRef } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & ViewProps & { collapsible?: boolean };

/**
 * Applies the top safe-area inset only if the view would overlap it before any scrolling. Content in the bottom inset
 * can be scrolled up.
 */
function BaseSerializableSafeAreaView({ collapsible, ...view }: Props) {
  const topInset = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [top, setTop] = useState<number>();
  const anchorRef = useAnchorRef(view.nativeID);
  const viewRef = useRef<View>(null);
  const setRef: RefCallback<View> = (host) => {
    viewRef.current = host;
    return anchorRef(host);
  };
  return (
    <SafeAreaView
      {...view}
      collapsable={collapsible}
      edges={top !== undefined && top < topInset ? ['top'] : []}
      onLayout={() => viewRef.current && setTop(getUnscrolledTop(viewRef.current))}
      ref={setRef}
    />
  );
}

export const SerializableSafeAreaView = bindComponent(BaseSerializableSafeAreaView, {});
