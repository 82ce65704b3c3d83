import { Children, cloneElement, isValidElement, type PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** The width of the gap between two children. */
  separatorWidth?: number;
  style?: StyleProp<ViewStyle>;
}>;

/** A row that its children share equally, for example for buttons. */
export function ActionBar({ children, separatorWidth, style }: Props) {
  const last = Children.count(children) - 1;
  return (
    <View style={[styles.container, style]}>
      {Children.map(children, (child, index) =>
        isValidElement<{ style?: StyleProp<ViewStyle> }>(child) ? (
          <>
            {cloneElement(child, { style: [styles.item, child.props.style] })}
            {index < last && <View style={{ width: separatorWidth || 15 }} />}
          </>
        ) : (
          child
        ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', flexDirection: 'row' },
  item: { flex: 1 },
});
