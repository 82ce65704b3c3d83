import { closeOnEscape } from '@platform/device/escapeKey';
import { type ParamListBase, type RouteProp, useFocusEffect } from '@react-navigation/native';
import { useEffect } from 'react';
import { SafeAreaView } from 'react-native-safe-area-context';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';
import { i18n, keys } from '@/i18n/i18n';
import { type RouteOptions, withStatusBarForTheme } from '@/navigation/screenOptions';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { closeModalRoute, findModalRoute, getOpenModal } from './showModal';

type Props = { route: RouteProp<ParamListBase> };

const NO_MODAL = -1;
const hasId = g.object({ id: g.number() });

const getId = ({ route }: Props): number => validate(route.params, hasId)?.id ?? NO_MODAL;

export const getModalHostOptions: RouteOptions = (scene) => ({
  title: i18n.string(keys.screenTitles.menu),
  ...withStatusBarForTheme(getOpenModal(getId(scene))?.Component.theme),
});

/** The screen of a stack modal, between the system's bars. */
export function StackModalHostScreen(props: Props) {
  const id = getId(props);
  const modal = getOpenModal(id);
  const theme = modal?.Component.theme;
  const { styles } = useStyles(stylesFactory, theme);
  useFocusEffect(closeOnEscape);

  useEffect(() => {
    // The modal was settled before its screen rendered.
    if (!modal) closeModalRoute(id);
    return () => {
      // React may also run an effect's clean-up while the screen stays mounted.
      if (!findModalRoute(id)) modal?.props.resolve();
    };
  }, [modal, id]);

  if (!modal) return null;
  return (
    <ThemeProvider themeName={theme}>
      <SafeAreaView style={styles.page}>
        <modal.Component {...modal.props} />
      </SafeAreaView>
    </ThemeProvider>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  page: { backgroundColor: systemBackgroundPrimary, flex: 1 },
}));
