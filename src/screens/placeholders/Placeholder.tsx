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
import { Member } from './Member';
import { placeholders } from './placeholders';
import { Region } from './Region';

const byRoute = new Map([...Object.entries(placeholders), ['LegalWebView', placeholders.CorlaWebView]]);

const getPlaceholder = (routeName = '') => byRoute.get(getSharedScreenName(routeName) ?? routeName);

/** Screens that the stack gives no header. */
const bare: string[] = [...Object.values(TAB_ROOT_ROUTE_BY_TAB), 'CreateAccountGate'];

/** Stands where a screen is still to be built: says what it will show, and leads on to the screens around it. */
export function Placeholder() {
  const { name } = useRoute();
  const pattern = Object.values(TAB_PATTERNS).find(({ screens }) => name in screens)?.screens[name];
  const path = pattern && `/${pattern}`;
  const isDark = isTransparentRoute(path) || shouldApplyDarkMode(path);
  const isBare = bare.includes(name);
  return (
    // The stack's header keeps a pushed screen clear of the status bar, and titles it.
    <ScreenWrapper theme={isDark ? 'dark' : 'light'} wrapInSafeArea={isBare}>
      <Content hasTitle={isBare} path={path} routeName={name} />
    </ScreenWrapper>
  );
}

export default Placeholder;

function Content({ hasTitle, path, routeName }: { hasTitle: boolean; path?: string; routeName: string }) {
  const { palette, styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  const params = Object.entries(useRouteParams()).map(([name, value]) => `${name}: ${JSON.stringify(value)}`);
  const { title, line, links = [] } = getPlaceholder(routeName) ?? {};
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
      {['AccountHome', 'CreateAccountGate'].includes(routeName) && <Member />}
      {routeName === 'MyRegion' && <Region />}
      {links.length > 0 && (
        <View style={styles.links}>
          {links.map((link) => (
            <Row
              key={link}
              label={getPlaceholder(parsePathToRoute(link)?.name)?.title ?? link}
              onPress={() => push(link)}
            />
          ))}
        </View>
      )}
      <Text color={palette.iconInactive} style={styles.path} type="proxima-regular-2xs">
        {[path, ...params].join('\n')}
      </Text>
    </View>
  );
}

type RowProps = { label: string; onPress: () => void };

function Row({ label, onPress }: RowProps) {
  const { palette, styles } = useStyles(stylesFactory);
  return (
    <Pressable accessibilityRole="link" onPress={onPress} style={styles.link}>
      <Text type="proxima-regular-md">{label}</Text>
      <Text color={palette.iconInactive}>›</Text>
    </Pressable>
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
