/*
 * Draws the circle from `active` and the theme's colours alone; it handles no presses, so whatever
 * contains it must.
 */
import { View } from 'react-native';
import { createStyles, useStyles } from '@/theme/styles';

/** The circle of a radio button, with a dot if it is selected. */
export function RadioButton({ active }: { active: boolean }) {
  const { styles } = useStyles(stylesFactory);
  return <View style={styles.circle}>{active && <View style={styles.dot} />}</View>;
}

/**
 * A radius of 15 is half of 30, which makes the circle round. The dot's 7 is just over half of 13,
 * with the same effect.
 */
const stylesFactory = createStyles(({ iconPrimary, systemBackgroundPopover, systemBackgroundPrimary }) => ({
  circle: {
    alignItems: 'center',
    backgroundColor: systemBackgroundPrimary,
    borderColor: systemBackgroundPopover,
    borderRadius: 15,
    borderWidth: 1.5,
    height: 30,
    justifyContent: 'center',
    width: 30,
  },
  dot: { backgroundColor: iconPrimary, borderRadius: 7, height: 13, width: 13 },
}));
