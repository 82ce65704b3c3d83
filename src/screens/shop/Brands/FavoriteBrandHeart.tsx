import { Pressable } from 'react-native';
import { hitSlop } from '@/core/utilities/hitSlop';
import { i18n, keys } from '@/i18n/i18n';
import { HeartFilled, HeartOutline } from '@/screens/product/icons/HeartIcons';

type Props = {
  color: string;
  isFavorite: boolean;
  /** Its mark is being saved. */
  isSaving: boolean;
  onPress: () => void;
  size?: number;
};

/** Whether a brand is a member's favourite, in the colour of their tier. */
export const FavoriteBrandHeart = ({ color, isFavorite, isSaving, onPress, size = 16 }: Props) => (
  <Pressable
    accessibilityLabel={i18n.string(keys.accessibility.favoriteBtn)}
    accessibilityRole="button"
    accessibilityState={{ selected: isFavorite }}
    disabled={isSaving}
    hitSlop={hitSlop()}
    onPress={onPress}
    style={isSaving && PENDING}
  >
    {isFavorite ? (
      <HeartFilled fill={color} height={size} width={size} />
    ) : (
      <HeartOutline height={size} width={size} />
    )}
  </Pressable>
);

const PENDING = { opacity: 0.2 };
