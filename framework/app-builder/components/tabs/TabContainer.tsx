import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { useTabContext } from '@framework/app-builder/zones/shared/tabContext';
import { StyleSheet, View } from 'react-native';
import { useAnchorRef } from '../anchors';
import type { CommonProps } from '../commonProps';

type Props = Omit<CommonProps, 'dataSet' | 'style'>;

/** The frame in which tabs lie side by side. It is as wide as one of them. */
function BaseTabContainer(props: Props) {
  const { accessibilityHint, accessibilityLabel, accessibilityRole, accessible, children, nativeID } = props;
  const { currentTab, oneTabWidth, setOneTabWidth, tabCount } = useTabContext();
  return (
    <View
      accessibilityHint={accessibilityHint}
      accessibilityLabel={accessibilityLabel}
      accessibilityRole={accessibilityRole}
      accessible={accessible}
      nativeID={nativeID}
      onLayout={({ nativeEvent }) => setOneTabWidth(nativeEvent.layout.width)}
      ref={useAnchorRef(nativeID)}
      style={styles.window}
    >
      <View style={[styles.strip, { right: (currentTab - 1) * oneTabWidth, width: oneTabWidth * tabCount }]}>
        {children}
      </View>
    </View>
  );
}

export const TabContainer = bindComponent(BaseTabContainer, {});

const styles = StyleSheet.create({
  strip: { flexDirection: 'row', position: 'relative', top: 0 },
  window: { flex: 1, overflow: 'hidden', width: '100%' },
});
