import { listRecords } from '@framework/engagement/service/listRecords';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { CTABlock, type CTARecord } from './CTABlock';

type Props = Pick<CTARecord, 'containerStyle' | 'plausibleService'> & { items?: readonly CTARecord[] };

/** Buttons side by side, all equally wide. */
export const CTARow = memo(function CTARow({ containerStyle, items, plausibleService }: Props) {
  return (
    <View style={[styles.row, containerStyle]}>
      {listRecords(items).map((item, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: buttons have no names, and never change places.
        <View key={place} style={styles.cell}>
          <CTABlock plausibleService={plausibleService} {...item} />
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { flex: 1 },
  row: { alignItems: 'center', flexDirection: 'row' },
});
