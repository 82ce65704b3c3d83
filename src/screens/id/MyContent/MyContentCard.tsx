import { View } from 'react-native';
import type { ExclusiveContentCustomerOffer } from '@/backend/loyalty/queries/offers.generated';
import { RightCaretIcon } from '@/components/ui/CaretIcons/CaretIcons';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import { Pressable } from '@/components/ui/Pressable/Pressable';
import { Text } from '@/components/ui/Text/Text';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { createStyles, useStyles } from '@/theme/styles';

export function MyContentCard({ content }: { content: ExclusiveContentCustomerOffer }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { open } = useNavigator();
  const offer = content.offer?.__typename === 'ExclusiveContent' ? content.offer : undefined;
  return (
    <Pressable
      accessibilityLabel={offer?.title ?? undefined}
      accessibilityRole="button"
      details={[offer?.description]}
      onPress={() => open(`/id/exclusiveContent/${content.id}`)}
      style={styles.row}
    >
      <MediaComponent
        imageWidth={IMAGE_SIZE}
        paused
        style={styles.image}
        url={offer?.thumbnailUrl ?? undefined}
      />
      <View style={styles.textContainer}>
        <Text type="georgia-md">{offer?.title}</Text>
        <Text color={palette.textSecondary} letterSpacing={1} lineHeight={15} type="georgia-2xs">
          {offer?.description}
        </Text>
      </View>
      <RightCaretIcon color={palette.iconPrimary} height={14} width={8} />
    </Pressable>
  );
}

const IMAGE_SIZE = 129;

const stylesFactory = createStyles(({ separatorPrimary, systemBackgroundSecondary }) => ({
  row: {
    alignItems: 'center',
    borderBottomWidth: 0.5,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    gap: 20,
    paddingRight: 20,
  },
  // Visible until the image has loaded.
  image: { backgroundColor: systemBackgroundSecondary, height: IMAGE_SIZE, width: IMAGE_SIZE },
  textContainer: { flex: 1, gap: 8, paddingVertical: 12 },
}));
