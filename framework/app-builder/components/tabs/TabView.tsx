import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { useReach } from '@platform/controls/reach';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { PartView } from '../PartView';

/** The content of a tab, as wide as the frame around it. */
function BaseTabView({ children, ...view }: ComponentProps<typeof PartView>) {
  const { currentTab, oneTabWidth: width } = useTabContext();
  // Tabs before this one may be hidden by a condition, so only its place tells which tab it is.
  const [left, setLeft] = useState(0);
  const isShown = Math.round(left - (currentTab - 1) * width) === 0;
  const reach = useReach(isShown);
  return (
    <PartView {...view} onLayout={({ nativeEvent }) => setLeft(nativeEvent.layout.x)} style={{ width }}>
      <View {...reach} style={styles.content}>
        {children}
      </View>
    </PartView>
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1 } });

export const TabView = bindComponent(BaseTabView, {});
