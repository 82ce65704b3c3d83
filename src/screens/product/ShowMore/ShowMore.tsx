import { StyleSheet, View } from 'react-native';
import { useTierInk } from '@/backend/loyalty/tiers/useTierInk';
import { DownCaretIcon } from '@/components/ui/CaretIcons/CaretIcons';
import { Loading } from '@/components/ui/Loading/Loading';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';

/** As a list's query has it. */
export type ReadMore = (options?: { throwOnError?: boolean }) => Promise<unknown>;

type Props = {
  /** When it fails, the shopper is told. */
  handleShowMorePress: ReadMore;
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  /** The member's tier's, unless given. */
  color?: string;
  /** Of the caret. */
  size?: number;
  textType?: TextType;
};

/** Below a list: loads its next page, if there is one. */
export function ShowMore({ color, handleShowMorePress, hasNextPage, isFetchingNextPage, ...look }: Props) {
  const { size = 16, textType = 'proxima-regular-sm' } = look;
  const tierColor = useTierInk();
  const ink = color ?? tierColor;
  const showMore = useAction('show-more', () => handleShowMorePress({ throwOnError: true }));
  if (isFetchingNextPage) return <Loading containerProps={styles.loading} />;
  if (!hasNextPage) return null;
  const label = i18n.string(keys.id_v2.buttons.showMore);
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityLabel={label}
        accessibilityRole="button"
        hitSlop={12}
        onPress={() => showMore.handleOnPress()}
        style={styles.button}
      >
        <Text color={ink} type={textType}>
          {label}
        </Text>
        <DownCaretIcon color={ink} height={size} width={size} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { height: 48, justifyContent: 'center' },
  row: { alignItems: 'center' },
  button: { alignItems: 'center', gap: 4, padding: 4 },
});
