import { RefreshControl } from '@platform/controls/refreshControl';
import type { RefreshControlProps } from 'react-native';
import { darkMode } from '@/theme/palettes';
import { useTheme } from '@/theme/ThemeProvider';

const darkColors = { colors: [darkMode.black], tintColor: darkMode.iconPrimary };

/** The platform's pull-to-refresh, with its spinner in the colors of the nearest theme. */
export function ThemedRefreshControl(props: RefreshControlProps) {
  return <RefreshControl {...(useTheme() === 'dark' && darkColors)} {...props} />;
}
