import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { getUnscrolledTop } from '@platform/layout/unscrolledTop';
import { type RefCallback, useContext, useRef, useState } from 'react';
import type { View, ViewProps } from 'react-native';
import { SafeAreaInsetsContext, SafeAreaView } from 'react-native-safe-area-context';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & ViewProps & { collapsible?: boolean };

/**
 * Insets its children below the bar at the top of the screen if it would cover them before any scrolling. Content under
 * the bottom bar can be scrolled up.
 */
function BaseSerializableSafeAreaView({ collapsible, ...view }: Props) {
  const bar = useContext(SafeAreaInsetsContext)?.top ?? 0;
  const [top, setTop] = useState<number>();
  const keepAnchor = useAnchorRef(view.nativeID);
  const own = useRef<View>(null);
  const keep: RefCallback<View> = (host) => {
    own.current = host;
    return keepAnchor(host);
  };
  return (
    <SafeAreaView
      {...view}
      collapsable={collapsible}
      edges={top !== undefined && top < bar ? ['top'] : []}
      onLayout={() => own.current && setTop(getUnscrolledTop(own.current))}
      ref={keep}
    />
  );
}

export const SerializableSafeAreaView = bindComponent(BaseSerializableSafeAreaView, {});
