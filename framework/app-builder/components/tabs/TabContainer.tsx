import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useContext, useReducer, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnchorView } from '../AnchorView';
import type { CommonProps } from '../commonProps';
import { TabContext } from './tabContext';
import { TabPagerContext } from './tabPager';

type Props = Omit<CommonProps, 'dataSet' | 'style'>;

/** Shows one tab at a time of a row of tabs. */
function BaseTabContainer(props: Props) {
  const { accessibilityHint, accessibilityLabel, accessibilityRole, accessible, children, nativeID } = props;
  const { currentTab, oneTabWidth, setOneTabWidth, tabCount } = useContext(TabContext);
  const strip = useRef<View>(null);
  const [tabListVersion, onTabsChange] = useReducer((count: number) => count + 1, 0);
  return (
    <AnchorView
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityRole}
      accessible={accessible}
      nativeID={nativeID}
      onLayout={({ nativeEvent }) => setOneTabWidth(nativeEvent.layout.width)}
      style={styles.viewport}
    >
      <View
        ref={strip}
        style={[
          styles.strip,
          { right: (currentTab - 1) * oneTabWidth, width: oneTabWidth * tabCount || `${100 * tabCount}%` },
        ]}
      >
        <TabPagerContext value={{ tabListVersion, onTabsChange, view: strip }}>{children}</TabPagerContext>
      </View>
    </AnchorView>
  );
}

export const TabContainer = bindComponent(BaseTabContainer, {});

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', position: 'relative', top: 0 },
  viewport: { flex: 1, overflow: 'hidden', width: '100%' },
});
