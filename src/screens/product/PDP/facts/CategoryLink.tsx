import { useProductIndexQuery } from '@/commerce/products/queries/useProductIndexQuery';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';

/** The link to the collection that the shopper comes from. */
export function CategoryLink({ categoryId }: { categoryId: string }) {
  const { push } = useNavigator();
  // Only the collection's name is needed.
  const { data } = useProductIndexQuery({ categoryId, pageSize: 1 });
  const { handle, id, title } = data?.pages[0] ?? {};
  const target = handle || id;
  // An empty line keeps the room until the name is known, so that the product's own does not move.
  if (!data) return <Text type="proxima-regular-2xs"> </Text>;
  if (!target || !title) return null;
  return (
    <Text
      accessibilityRole="link"
      onPress={() => push(`/shop/pindex/${encodeURIComponent(target)}`)}
      style={{ textDecorationLine: 'underline' }}
      type="proxima-regular-2xs"
    >
      {title}
    </Text>
  );
}
