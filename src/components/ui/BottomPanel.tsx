import type { PropsWithChildren } from 'react';
import { View } from 'react-native';
import { createStyles, useStyles } from '@/theme/styles';

/** A panel for the screen's main button, fixed at the bottom. */
export function BottomPanel({ children }: PropsWithChildren) {
  const { styles } = useStyles(stylesFactory);
  return <View style={styles.panel}>{children}</View>;
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  panel: {
    backgroundColor: systemBackgroundPrimary,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    boxShadow: '0 -2px 10px rgba(0, 0, 0, 0.12)',
    paddingHorizontal: 20,
    paddingVertical: 24,
  },
}));
