import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { Return } from '@/records/loyalty/records.generated';
import { ReturnedProduct } from './ReturnedProduct';

function Section({ returns, title }: { returns: readonly Return[]; title: string }) {
  if (returns.length === 0) return null;
  return (
    <View style={styles.section}>
      <Text accessibilityRole="header" fontWeight="bold" style={styles.title} type="base-lg">
        {title}
      </Text>
      {returns.flatMap((entry) =>
        (entry.returnLineItems?.length ? entry.returnLineItems : [undefined]).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the same product may be returned twice.
          <ReturnedProduct entry={entry} key={`${entry.rmaNumber}-${line?.sku}-${index}`} line={line} />
        )),
      )}
    </View>
  );
}

/** An order's returns: pending ones first, then the completed ones. */
export function ViewReturnsComponent({ returns }: { returns: readonly Return[] }) {
  const strings = keys.myOrderDetails.returns;
  return (
    <View style={styles.page}>
      <Section returns={returns.filter(({ closed }) => !closed)} title={i18n.string(strings.pending)} />
      <Section returns={returns.filter(({ closed }) => closed)} title={i18n.string(strings.completed)} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  section: { gap: 2 },
  title: { textDecorationLine: 'underline' },
});
