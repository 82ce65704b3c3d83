import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { useInertUnless } from '@platform/controls/useInertUnless';
import { type ComponentProps, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnchorView } from '../AnchorView';
import { TabContext } from './tabContext';
import { TabPagerContext } from './tabPager';

/** The content of a tab, as wide as its container. */
function BaseTabView({ children, ...view }: ComponentProps<typeof AnchorView>) {
  const { currentTab, oneTabWidth: width, tabCount } = useContext(TabContext);
  const { tabListVersion, onTabsChange, view: strip } = useContext(TabPagerContext) ?? {};
  // Tabs before this one may be hidden by a condition, and it may be nested in components with padding: only its
  // measured position shows whether it is visible.
  const [left, setLeft] = useState(0);
  const isShown = Math.abs(left - (currentTab - 1) * width) <= width / 2;
  const inertProps = useInertUnless(isShown);
  const isInView = useContext(InViewContext) && isShown;
  useEffect(() => {
    onTabsChange?.();
    return onTabsChange;
  }, [onTabsChange]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may move the tab.
  useEffect(() => {
    if (strip?.current) inertProps.ref.current?.measureLayout(strip.current, setLeft);
  }, [tabListVersion, currentTab, width]);
  return (
    <AnchorView {...view} style={{ width: width || `${100 / tabCount}%` }}>
      <View {...inertProps} style={styles.content}>
        <InViewContext value={isInView}>{children}</InViewContext>
      </View>
    </AnchorView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });

export const TabView = bindComponent(BaseTabView, {});
