import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { View, type ViewProps } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & ViewProps & { collapsible?: boolean };

/** What is shown of a tab, as wide as the window around it. */
function BaseTabView({ collapsible, ...view }: Props) {
  const { oneTabWidth: width } = useTabContext();
  return <View {...view} collapsable={collapsible} ref={useAnchorRef(view.nativeID)} style={{ width }} />;
}

export const TabView = bindComponent(BaseTabView, {});
