import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { CodeBlock } from './CodeBlock';
import { Text } from './Text';

type Action = { label: string; onPress: () => void };

type Props = { title?: string; content: unknown; actions: Action[] };

/** A value as text, with its actions below. */
export const ValueView = ({ title, content, actions }: Props) => (
  <View style={styles.view}>
    {title && <Text type="titleSm">{title}</Text>}
    <CodeBlock>{typeof content === 'string' ? content : JSON.stringify(content, null, 2)}</CodeBlock>
    <View style={styles.actions}>
      {actions.map(({ label, onPress }) => (
        <Button key={label} label={label} onPress={onPress} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  view: { flex: 1, gap: 12, padding: 16 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
