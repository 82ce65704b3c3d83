import { closeByEscape } from '@platform/device/escapeKey';
import { type ParamListBase, type RouteProp, useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { getModalEntry, settleModalEntry } from './modalEntries';
import { closeModalRoute, isModalRouteOpen } from './modalRoute';

const NO_MODAL = -1;
const hasId = g.object({ id: g.number() });

/** The screen that draws a stack modal. */
export function StackModalHostScreen({ route }: { route: RouteProp<ParamListBase> }) {
  const id = validate(route.params, hasId)?.id ?? NO_MODAL;
  const entry = getModalEntry(id);
  useFocusEffect(closeByEscape);

  useEffect(() => {
    // The modal was settled before its screen was drawn.
    if (!entry) closeModalRoute(id);
    return () => {
      // React may also run the clean-up of an effect while the screen stays.
      if (!isModalRouteOpen(id)) settleModalEntry(id);
    };
  }, [entry, id]);

  if (!entry) return null;
  const { Component, props } = entry;
  return (
    <SafeAreaView edges={TOP} style={styles.fill}>
      <Component {...props} />
    </SafeAreaView>
  );
}

const TOP = ['top'] as const;

const styles = StyleSheet.create({ fill: { flex: 1 } });
