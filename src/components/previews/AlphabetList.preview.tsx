import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BrandsAlphabetList } from '@/components/ui/AlphabetList/BrandsAlphabetList';
import { Gap } from '@/components/ui/Gap';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { brandRows } from '@/core/enums/brands.data';
import { compareStrings } from '@/core/utilities/lists';

const names = [...brandRows.map(({ name }) => name), '1st Avenue', 'été', 'ホシデニム'];
const items = names.sort(compareStrings).map((name) => ({ key: name.toLowerCase(), value: name }));

/** Shows `BrandsAlphabetList` with selectable brands, under a header that can grow. */
export default function AlphabetListPreview() {
  const [isTall, setTall] = useState(false);
  const [selected, setSelected] = useState<string[]>([]);
  const toggle = (key: string) =>
    setSelected(selected.includes(key) ? selected.filter((other) => other !== key) : [...selected, key]);

  return (
    <View style={styles.page}>
      <BrandsAlphabetList
        items={items}
        listFooterComponent={<Gap height={32} />}
        listHeaderComponent={
          <Text onPress={() => setTall(!isTall)} style={{ height: isTall ? 400 : 100 }} type="georgia-xl">
            Which brands do you want to shop?
          </Text>
        }
        renderRow={({ key, value }) => (
          <Pressable
            accessibilityLabel={value}
            accessibilityRole="checkbox"
            aria-checked={selected.includes(key)}
            onPress={() => toggle(key)}
            style={styles.row}
          >
            <View style={[styles.box, selected.includes(key) && styles.ticked]} />
            <Text type="proxima-xs">{value}</Text>
          </Pressable>
        )}
        renderSectionFooter={() => <Gap height={20} />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingHorizontal: 20 },
  row: { alignItems: 'center', flexDirection: 'row', gap: 12, paddingBottom: 12 },
  box: { borderColor: '#4A4A4A', borderWidth: 1, height: 15, width: 15 },
  ticked: { backgroundColor: '#1A1A1A' },
});
