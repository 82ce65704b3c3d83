import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { useState } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { TabContext } from './tabContext';

type Props = CommonProps & { numberOfTabs?: number };

/** Provides the selected tab to the triggers and tabs inside. */
function BaseTabZone({ children, numberOfTabs = 1, ...view }: Props) {
  // An expression that fails returns 0.
  const tabCount = Math.max(numberOfTabs, 1);
  const [currentTab, setCurrentTab] = useState(1);
  const [oneTabWidth, setOneTabWidth] = useState(0);
  return (
    <TabContext value={{ currentTab, oneTabWidth, setCurrentTab, setOneTabWidth, tabCount }}>
      <AnchorView {...view}>
        <SelectiveContextProvider value={{ currentTab }}>{children}</SelectiveContextProvider>
      </AnchorView>
    </TabContext>
  );
}

export const TabZone = bindComponent(BaseTabZone, { numberOfTabs: 'number' });
