import { useRoute } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { TAB_PATTERNS } from '@/navigation/linking/patterns';
import { useNavigator, useRouteParams } from '@/navigation/navigator';
import { parsePathToRoute } from '@/navigation/navigator/parsePath';
import { getSharedScreenName, TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { isTransparentRoute, shouldApplyDarkMode } from '@/navigation/tabBar/routeStyling';
import { createStyles, useStyles } from '@/theme/styles';
import { placeholders } from './placeholders';

const byRoute = new Map([...Object.entries(placeholders), ['LegalWebView', placeholders.CorlaWebView]]);

const getPlaceholder = (routeName = '') => byRoute.get(getSharedScreenName(routeName) ?? routeName);

const tabRoots: string[] = Object.values(TAB_ROOT_ROUTE_BY_TAB);

/** Stands where a screen is still to be built: says what it will show, and leads on to the screens around it. */
export function Placeholder() {
  const { name } = useRoute();
  const pattern = Object.values(TAB_PATTERNS).find(({ screens }) => name in screens)?.screens[name];
  const path = pattern && `/${pattern}`;
  const isDark = isTransparentRoute(path) || shouldApplyDarkMode(path);
  const isRoot = tabRoots.includes(name);
  return (
    // The stack's header keeps a pushed screen clear of the status bar, and titles it.
    <ScreenWrapper theme={isDark ? 'dark' : 'light'} wrapInSafeArea={isRoot}>
      <Content hasTitle={isRoot} path={path} routeName={name} />
    </ScreenWrapper>
  );
}

export default Placeholder;

function Content({ hasTitle, path, routeName }: { hasTitle: boolean; path?: string; routeName: string }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const params = Object.entries(useRouteParams()).map(([name, value]) => `${name}: ${JSON.stringify(value)}`);
  const { title, line, links } = getPlaceholder(routeName) ?? {};
  return (
    <View style={styles.content}>
      {hasTitle && (
        <Text accessibilityRole="header" type="georgia-3xl">
          {title}
        </Text>
      )}
      <Text color={palette.textSecondary} type="georgia-lg">
        {line}
      </Text>
      {links && (
        <View style={styles.links}>
          {links.map((link) => (
            <Pressable accessibilityRole="link" key={link} onPress={() => push(link)} style={styles.link}>
              <Text type="proxima-regular-md">
                {getPlaceholder(parsePathToRoute(link)?.name)?.title ?? link}
              </Text>
              <Text color={palette.iconInactive}>›</Text>
            </Pressable>
          ))}
        </View>
      )}
      <Text color={palette.iconInactive} style={styles.path} type="proxima-regular-2xs">
        {[path, ...params].join('\n')}
      </Text>
    </View>
  );
}

const stylesFactory = createStyles(({ separatorPrimary }) => ({
  content: { gap: 12, paddingHorizontal: 24, paddingVertical: 32 },
  links: { borderColor: separatorPrimary, borderTopWidth: 1, marginTop: 20 },
  link: {
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 16,
  },
  path: { marginTop: 20 },
}));
