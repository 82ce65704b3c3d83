import { View } from 'react-native';
import { useScreenDimensions } from '@/components/ui/useScreenDimensions';
import { createStyles, useStyles } from '@/theme/styles';
import { LoyaltyCard } from './LoyaltyCard';
import { PointsRow } from './PointsRow';

/** Height of the card and the points below it, without the top inset. Large text needs more. */
export const ID_HEADER_HEIGHT = 380;

type Props = {
  /** Called with the height, without the top inset. */
  onHeightChange: (height: number) => void;
};

/** The member's card, with the points below it. */
export function IDHeader({ onHeightChange }: Props) {
  const { styles } = useStyles(stylesFactory);
  const { topInset } = useScreenDimensions();
  return (
    <View style={[styles.header, { paddingTop: topInset }]}>
      <View onLayout={({ nativeEvent }) => onHeightChange(nativeEvent.layout.height)} style={styles.content}>
        <LoyaltyCard />
        <PointsRow />
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ bordersLight, darkBackground }) => ({
  header: {
    backgroundColor: darkBackground,
    borderBottomWidth: 1,
    borderColor: bordersLight,
  },
  content: { alignItems: 'center', justifyContent: 'flex-end', minHeight: ID_HEADER_HEIGHT },
}));
