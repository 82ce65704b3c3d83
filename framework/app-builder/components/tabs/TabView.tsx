import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { OUT_OF_REACH } from '@framework/ui-kit/style/outOfReach';
import { useState } from 'react';
import { View, type ViewProps } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & ViewProps & { collapsible?: boolean };

/** The content of a tab, as wide as the frame around it. */
function BaseTabView({ collapsible, ...view }: Props) {
  const { currentTab, oneTabWidth: width } = useTabContext();
  // Tabs before this one may be hidden by a condition, so only its place tells which tab it is.
  const [left, setLeft] = useState(0);
  const isShown = Math.round(left - (currentTab - 1) * width) === 0;
  return (
    <View
      {...view}
      {...(!isShown && OUT_OF_REACH)}
      collapsable={collapsible}
      onLayout={({ nativeEvent }) => setLeft(nativeEvent.layout.x)}
      ref={useAnchorRef(view.nativeID)}
      style={{ width }}
    />
  );
}

export const TabView = bindComponent(BaseTabView, {});
