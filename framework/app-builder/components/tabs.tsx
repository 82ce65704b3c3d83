import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { Pressable } from '@platform/controls/pressable';
import { useInertUnless } from '@platform/controls/useInertUnless';
import {
  type ComponentProps,
  createContext,
  type RefObject,
  useContext,
  useEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { bindComponent } from '../dql/binding/bindComponent';
import { ExpressionDataProvider } from '../dql/binding/context';
import { AnchorView } from './AnchorView';
import type { CommonProps } from './commonProps';

/** The state of a `TabZone` for the components inside. */
const TabContext = createContext({
  /** The selected tab, counted from 1. */
  currentTab: 1,
  /** The width of a single tab, or 0 before it has been measured. */
  oneTabWidth: 0,
  setCurrentTab: (_tab: number) => {},
  setOneTabWidth: (_width: number) => {},
  tabCount: 1,
});

/** The contents of all tabs, side by side in a container that shows one of them. */
type TabPager = {
  readonly view: RefObject<View | null>;
  /** How many times a tab was added or removed, which moves those after it. */
  readonly tabListVersion: number;
  onTabsChange(): void;
};

const TabPagerContext = createContext<TabPager | undefined>(undefined);

/** Provides the selected tab to the triggers and tabs inside. */
function BaseTabZone({ children, numberOfTabs = 1, ...view }: CommonProps & { numberOfTabs?: number }) {
  // An expression that fails returns 0.
  const tabCount = Math.max(numberOfTabs, 1);
  const [currentTab, setCurrentTab] = useState(1);
  const [oneTabWidth, setOneTabWidth] = useState(0);
  return (
    <TabContext value={{ currentTab, oneTabWidth, setCurrentTab, setOneTabWidth, tabCount }}>
      <AnchorView {...view}>
        <ExpressionDataProvider value={{ currentTab }}>{children}</ExpressionDataProvider>
      </AnchorView>
    </TabContext>
  );
}

/** Selects the tab with its number. */
function BaseTabTrigger({
  children,
  dataSet,
  nativeID,
  style,
  tabID,
  ...touchable
}: CommonProps & { tabID?: number }) {
  const { currentTab, setCurrentTab } = useContext(TabContext);
  const tab = tabID || 1;
  return (
    <Pressable
      accessibilityRole="button"
      aria-selected={tab === currentTab}
      {...touchable}
      onPress={() => setCurrentTab(tab)}
    >
      <AnchorView {...{ dataSet }} nativeID={nativeID} style={style}>
        <ExpressionDataProvider value={{ tabID }}>{children}</ExpressionDataProvider>
      </AnchorView>
    </Pressable>
  );
}

/** Shows one tab at a time of a row of tabs. */
function BaseTabContainer(props: Omit<CommonProps, 'dataSet' | 'style'>) {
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

export const TabZone = bindComponent(BaseTabZone, { numberOfTabs: 'number' });
export const TabTrigger = bindComponent(BaseTabTrigger, { tabID: 'number' });
export const TabContainer = bindComponent(BaseTabContainer, {});
export const TabView = bindComponent(BaseTabView, {});

const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  strip: { flexDirection: 'row', position: 'relative', top: 0 },
  viewport: { flex: 1, overflow: 'hidden', width: '100%' },
});
