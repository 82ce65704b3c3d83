import { StyleSheet, View } from 'react-native';
import { useTierTextColor } from '@/backend/loyalty/tiers/useTierTextColor';
import { DownCaretIcon } from '@/components/ui/CaretIcons';
import { Loading } from '@/components/ui/Loading';
import { Pressable } from '@/components/ui/Pressable';
import { Text } from '@/components/ui/Text/Text';
import type { TextType } from '@/components/ui/Text/textTypes';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from './useAction';

/** The type of `fetchNextPage` in a list's query. */
export type FetchNextPage = (options?: { throwOnError?: boolean }) => Promise<unknown>;

type Props = {
  /** Loads the next page. A failure is shown to the shopper. */
  handleShowMorePress: FetchNextPage;
  hasNextPage: boolean;
  isFetchingNextPage: boolean;
  size?: number;
  textType?: TextType;
};

/** The button below a list that loads its next page, if there is one. */
export function ShowMore({
  handleShowMorePress,
  hasNextPage,
  isFetchingNextPage,
  size = 16,
  textType = 'proxima-regular-sm',
}: Props) {
  const color = useTierTextColor();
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
        <Text color={color} type={textType}>
          {label}
        </Text>
        <DownCaretIcon color={color} height={size} width={size} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { height: 48, justifyContent: 'center' },
  row: { alignItems: 'center' },
  button: { alignItems: 'center', gap: 4, padding: 4 },
});
