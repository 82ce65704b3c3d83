import { createExternalState } from '@framework/state/createExternalState';
import { useInertUnless } from '@platform/controls/useInertUnless';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

const [useCovered, coveredState] = createExternalState(false);

/** Sets whether a sheet covers the tabs' screens, but not the tab bar. */
export const setTabsCovered = coveredState.setState;

/** The screens of a tab. Keyboards and screen readers skip them while they are covered. */
export const TabContent = ({ children }: PropsWithChildren) => (
  <View {...useInertUnless(!useCovered())} style={styles.content}>
    {children}
  </View>
);

const styles = StyleSheet.create({ content: { flex: 1 } });
