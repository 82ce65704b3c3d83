import { StyleSheet, View } from 'react-native';
import { Button } from './Button';
import { CodeBlock } from './CodeBlock';
import { Text } from './Text';

type Action = { label: string; onPress: () => void };

type Props = { title?: string; content: unknown; contentIndent?: number; actions?: Action[] };

/** A value as text, with its actions below. */
// biome-ignore lint/suspicious/noShadowRestrictedNames: the name in the kit's API; the menu uses no binary data.
export const DataView = ({ title, content, contentIndent = 2, actions = [] }: Props) => (
  <View style={styles.view}>
    {title ? <Text type="titleSm">{title}</Text> : null}
    <CodeBlock>{typeof content === 'string' ? content : toJSON(content, contentIndent)}</CodeBlock>
    {actions.length > 0 ? (
      <View style={styles.actions}>
        {actions.map(({ label, onPress }) => (
          <Button key={label} onPress={onPress}>
            {label}
          </Button>
        ))}
      </View>
    ) : null}
  </View>
);

/** Returns an empty string for a value that JSON cannot represent. */
const toJSON = (content: unknown, indent: number): string => JSON.stringify(content, null, indent) ?? '';

const styles = StyleSheet.create({
  view: { flex: 1, gap: 12, padding: 16 },
  actions: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 8 },
});
