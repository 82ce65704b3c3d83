import { TouchEventBoundary } from '@platform/controls/touchBoundary';
import { createContext, type PropsWithChildren, use } from 'react';
import { KeyboardAvoidingView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { Divider } from '@/components/ui/Divider';
import { Gap } from '@/components/ui/Gap';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { SCREEN_INTERVAL_MS } from '@/components/ui/ScrollView/useRefresh';
import { useInsets } from '@/components/ui/useScreenDimensions';
import { useStoreFlag } from '@/core/store/flags';
import { BOTTOM_SHEET_GAP, getStoreHandle } from '@/core/store/zoneInfo';
import { createStyles, useStyles } from '@/theme/styles';
import { type ScreenTheme, ThemeProvider } from '@/theme/ThemeProvider';

type FrameProps = PropsWithChildren<{
  /** False for a screen that doesn't scroll, or has its own list. */
  scroll?: boolean;
  /** Reloads a scrolling screen, for pull-to-refresh. */
  onRefresh?: () => unknown;
  showTopDivider?: boolean;
  /** Keeps the content below the device's status bar. */
  wrapInSafeArea?: boolean;
  style?: StyleProp<ViewStyle>;
}>;

type ScreenStyle = {
  theme?: ScreenTheme;
  /** The screen's name in crash reports. */
  sentryLabel?: string;
};

/** The values of a tab's screen, from `src/navigation/routes.ts`. */
export const ScreenContext = createContext<ScreenStyle>({});

/** Theme and label are only for parts of a screen that differ from it, and for screens outside of the tabs. */
type Props = FrameProps & ScreenStyle;

/** The frame of every full screen, with its theme, background, scrolling and pull-to-refresh. */
export function ScreenWrapper({ theme, sentryLabel, ...frameProps }: Props) {
  const screen = use(ScreenContext);
  return (
    <TouchEventBoundary>
      <ThemeProvider themeName={theme ?? screen.theme}>
        <View sentry-label={sentryLabel ?? screen.sentryLabel} style={fill}>
          <Frame {...frameProps} />
        </View>
      </ThemeProvider>
    </TouchEventBoundary>
  );
}

function Frame({
  children,
  onRefresh,
  scroll = true,
  showTopDivider = false,
  style,
  wrapInSafeArea = false,
}: FrameProps) {
  const { styles } = useStyles(stylesFactory);
  const { left, right } = useInsets();
  const isInStoreZone = Boolean(getStoreHandle(useStoreFlag('lastZoneInfo')));

  const content = (
    <KeyboardAvoidingView style={fill}>
      {scroll ? (
        <ScrollView
          contentContainerStyle={grow}
          onRefresh={onRefresh}
          refreshInterval={SCREEN_INTERVAL_MS}
          style={fill}
        >
          {children}
        </ScrollView>
      ) : (
        <View style={fill}>{children}</View>
      )}
      {isInStoreZone && <Gap height={BOTTOM_SHEET_GAP} />}
    </KeyboardAvoidingView>
  );
  return (
    // In a split window, the system's bar is at a side.
    <View style={[styles.background, { paddingLeft: left, paddingRight: right }]}>
      {showTopDivider && <Divider />}
      {wrapInSafeArea ? (
        <SafeAreaView edges={TOP} style={[styles.background, style]}>
          {content}
        </SafeAreaView>
      ) : (
        <View style={[styles.background, style]}>{content}</View>
      )}
    </View>
  );
}

const TOP = ['top'] as const;

const { fill, grow } = StyleSheet.create({
  fill: { flex: 1 },
  // Lets a notice that replaces the content fill the whole height.
  grow: { flexGrow: 1 },
});

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  background: { backgroundColor: systemBackgroundPrimary, flex: 1 },
}));
