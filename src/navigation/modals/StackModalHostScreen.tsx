import { closeByEscape } from '@platform/escapeKey';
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

/** The screen that a stack modal is drawn in. */
export function StackModalHostScreen({ route }: { route: RouteProp<ParamListBase> }) {
  const id = validate(route.params, hasId)?.id ?? NO_MODAL;
  const entry = getModalEntry(id);
  useFocusEffect(closeByEscape);

  useEffect(() => {
    // Settled before it could be shown.
    if (!entry) closeModalRoute(id);
    return () => {
      // An effect may also be undone and run again while the screen stays.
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
