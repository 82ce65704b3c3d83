import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { Pressable } from '@platform/controls/pressable';
import { useContext } from 'react';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { TabContext } from './tabContext';

type Props = CommonProps & { tabID?: number };

/** Selects the tab with its number. */
function BaseTabTrigger({ children, dataSet, nativeID, style, tabID, ...touchable }: Props) {
  const { currentTab, setCurrentTab } = useContext(TabContext);
  const tab = tabID || 1;
  const selected = tab === currentTab;
  const view = { dataSet, nativeID, style };
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={selected}
      {...touchable}
      onPress={() => setCurrentTab(tab)}
    >
      <AnchorView {...view}>
        <SelectiveContextProvider value={{ tabID }}>{children}</SelectiveContextProvider>
      </AnchorView>
    </Pressable>
  );
}

export const TabTrigger = bindComponent(BaseTabTrigger, { tabID: 'number' });
