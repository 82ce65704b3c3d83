import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { SelectiveContextProvider } from '@framework/app-builder/dql/binding/context';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { TouchableOpacity, View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = CommonProps & { tabID?: number };

/** Shows its tab when it is pressed. */
function BaseTabTrigger({ children, dataSet, nativeID, style, tabID, ...touchable }: Props) {
  const { setCurrentTab } = useTabContext();
  const view = { dataSet, nativeID, style };
  return (
    <TouchableOpacity accessibilityRole="button" {...touchable} onPress={() => setCurrentTab(tabID || 1)}>
      <View {...view} ref={useAnchorRef(nativeID)}>
        <SelectiveContextProvider value={{ tabID }}>{children}</SelectiveContextProvider>
      </View>
    </TouchableOpacity>
  );
}

export const TabTrigger = bindComponent(BaseTabTrigger, {});
