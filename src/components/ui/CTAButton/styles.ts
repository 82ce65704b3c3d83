/*
 * Builds a button's styles from the current palette: a centered row 42 high, one color set for
 * each variant, and overrides for the disabled state.
 */
import { createStyles } from '@/theme/styles';

/**
 * `wrap` sets a border width of 1 and `tertiary` sets it to 0, so in a style array `tertiary` has
 * to come after `wrap` to remove the border.
 */
export const stylesFactory = createStyles((palette) => ({
  wrap: {
    alignItems: 'center',
    borderWidth: 1,
    flexDirection: 'row',
    height: 42,
    justifyContent: 'center',
  },
  primary: {
    backgroundColor: palette.buttonPrimary,
    borderColor: palette.buttonPrimary,
  },
  secondary: {
    backgroundColor: palette.systemBackgroundPrimary,
    borderColor: palette.buttonBorderSecondary,
  },
  tertiary: {
    backgroundColor: palette.buttonTertiary,
    borderWidth: 0,
  },
  disabledButton: {
    backgroundColor: palette.buttonInactive,
    borderColor: palette.buttonInactive,
  },
  disabledText: {
    color: palette.textSecondary,
  },
  flexContainer: {
    alignItems: 'center',
    flexDirection: 'row',
    flexShrink: 1,
    justifyContent: 'center',
    paddingHorizontal: 8,
  },
  label: {
    flexShrink: 1,
  },
  lockIcon: {
    marginRight: 8,
  },
}));
