import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { OUT_OF_REACH } from '@framework/ui-kit/style/outOfReach';
import { type ComponentProps, useState } from 'react';
import { PartView } from '../PartView';

/** The content of a tab, as wide as the frame around it. */
function BaseTabView(view: ComponentProps<typeof PartView>) {
  const { currentTab, oneTabWidth: width } = useTabContext();
  // Tabs before this one may be hidden by a condition, so only its place tells which tab it is.
  const [left, setLeft] = useState(0);
  const isShown = Math.round(left - (currentTab - 1) * width) === 0;
  return (
    <PartView
      {...view}
      {...(!isShown && OUT_OF_REACH)}
      onLayout={({ nativeEvent }) => setLeft(nativeEvent.layout.x)}
      style={{ width }}
    />
  );
}

export const TabView = bindComponent(BaseTabView, {});
