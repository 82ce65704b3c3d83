import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { TabContextProvider } from '@framework/app-builder/zones/shared/tabContext';
import { useState } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & { numberOfTabs?: number };

/** Provides the selected tab to the triggers and tabs inside. */
function BaseTabZone({ children, numberOfTabs = 1, ...view }: Props) {
  // An expression that fails returns 0.
  const tabCount = Math.max(numberOfTabs, 1);
  const [currentTab, setCurrentTab] = useState(1);
  const [oneTabWidth, setOneTabWidth] = useState(0);
  return (
    <TabContextProvider value={{ currentTab, oneTabWidth, setCurrentTab, setOneTabWidth, tabCount }}>
      <AnchorView {...view}>
        <SelectiveContextProvider value={{ currentTab }}>{children}</SelectiveContextProvider>
      </AnchorView>
    </TabContextProvider>
  );
}

export const TabZone = bindComponent(BaseTabZone, { numberOfTabs: 'number' });
