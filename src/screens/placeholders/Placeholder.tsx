/*
 * Draws a generic screen for a route from a few texts and a table of links. `Placeholder` looks up
 * the route's name to settle the theme, the safe area and the path pattern, and `Content` lays out
 * the texts, the links and a small footer with that pattern and the route's current parameters.
 * Pressing a link pushes its path, so the screens can be walked through.
 */
import { useRoute } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { Text } from '@/components/ui/Text/Text';
import { TAB_PATTERNS } from '@/navigation/linking/patterns';
import { useNavigator, useRouteParams } from '@/navigation/navigator';
import { TAB_ROOT_ROUTE_BY_TAB } from '@/navigation/routes';
import { isDarkRoute } from '@/navigation/tabBar/routeStyling';
import { createStyles, useStyles } from '@/theme/styles';
import type { PlaceholderText } from './definePlaceholder';

/** Screens that the stack gives no header. */
const bare: string[] = Object.values(TAB_ROOT_ROUTE_BY_TAB);

/** Stands where a screen is still to be built: says what it will show, and leads on to the screens around it. */
export function Placeholder(text: PlaceholderText) {
  const { name } = useRoute();
  // The first tab that knows the route supplies its pattern. The patterns carry no leading slash,
  // so one is added for display. A route that no tab lists leaves `path` undefined.
  const pattern = Object.values(TAB_PATTERNS).find(({ screens }) => name in screens)?.screens[name];
  const path = pattern && `/${pattern}`;
  const isDark = isDarkRoute(name);
  // Without the stack's header, the screen has to keep clear of the status bar and show its title
  // itself, so this one flag turns on both.
  const isBare = bare.includes(name);
  return (
    // The stack's header keeps a pushed screen clear of the status bar, and titles it.
    <ScreenWrapper theme={isDark ? 'dark' : 'light'} wrapInSafeArea={isBare}>
      <Content {...text} hasTitle={isBare} path={path} />
    </ScreenWrapper>
  );
}

/**
 * `definePlaceholder` loads this module lazily through a dynamic import.
 */
export default Placeholder;

type ContentProps = PlaceholderText & { hasTitle: boolean; path?: string };

/**
 * `links` maps a label to a path, and the path is the row's key, so two labels should not share
 * one path.
 */
function Content({ hasTitle, line, links = {}, path, title }: ContentProps) {
  const { palette, styles } = useStyles(stylesFactory);
  const { push } = useNavigator();
  // Values are printed as JSON, which keeps types apart: the string 1001 appears as `orderNumber:
  // "1001"`, the number without quotes. In the footer an undefined path joins as an empty first
  // line above the parameters.
  const params = Object.entries(useRouteParams()).map(([name, value]) => `${name}: ${JSON.stringify(value)}`);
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
      <View style={styles.links}>
        {Object.entries(links).map(([label, link]) => (
          <Row key={link} label={label} onPress={() => push(link)} />
        ))}
      </View>
      <Text color={palette.iconInactive} style={styles.path} type="proxima-regular-2xs">
        {[path, ...params].join('\n')}
      </Text>
    </View>
  );
}

type RowProps = { label: string; onPress: () => void };

/**
 * The row knows nothing of paths; `Content` binds the navigation into `onPress`.
 */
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
  links: { marginTop: 20 },
  link: {
    borderBottomWidth: 1,
    borderColor: separatorPrimary,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 16,
  },
  path: { marginTop: 20 },
}));
