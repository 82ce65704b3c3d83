import { useState } from 'react';
import { View } from 'react-native';
import { RecyclingList } from '@/components/ui/RecyclingList';
import { Text } from '@/components/ui/Text/Text';

const PAGE_SIZE = 40;

export default function RecyclingListPreview() {
  const [count, setCount] = useState(PAGE_SIZE);
  const items = Array.from({ length: count }, (_item, index) => `row ${index}`);
  return (
    <View style={{ flex: 1, width: '100%' }}>
      <RecyclingList
        getKey={(item) => item}
        header={<Text type="georgia-lg">{`${count} rows`}</Text>}
        items={items}
        onNearEnd={() => setCount(count + PAGE_SIZE)}
        renderItem={(item) => (
          <View style={{ height: 100, padding: 20 }}>
            <Text>{item}</Text>
          </View>
        )}
      />
    </View>
  );
}
