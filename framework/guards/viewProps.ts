import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { isObject } from './isObject';
import {
  firstOf,
  ignored,
  listOf,
  memoize,
  oneOf,
  type Reader,
  readBoolean,
  readEntries,
  readFunction,
  readNumber,
  readSize,
  readText,
  recordOf,
} from './readers';

/*
 * Converts external props and styles to the types that views accept. Browsers ignore a value of the wrong type, but on
 * Android it crashes the app.
 */

type Row = readonly [reader: Reader, names: string | RegExp];

/** Finds the reader for a name. Each row has its names in one string, or a pattern for them. */
function byName(...rows: readonly Row[]): (name: string) => Reader | undefined {
  const readerCache = new Map<string, Reader | undefined>();
  const patterns: [Reader, RegExp][] = [];
  for (const [reader, names] of rows) {
    if (typeof names !== 'string') patterns.push([reader, names]);
    else for (const name of names.split(/\s+/)) readerCache.set(name, reader);
  }
  return (name) => {
    if (!readerCache.has(name))
      readerCache.set(name, patterns.find(([, pattern]) => pattern.test(name))?.[0]);
    return readerCache.get(name);
  };
}

const blendMode = oneOf(
  `color color-burn color-dodge darken difference exclusion hard-light hue lighten luminosity multiply normal
  overlay saturation screen soft-light`,
);

const positive: Reader<number> = (value) => {
  const read = readNumber(value);
  return read !== undefined && read > 0 ? read : undefined;
};

/** The readers of names that are both props and styles. */
const findCommon = byName(
  [readNumber, /[bB]order\w*Width$/],
  [readSize, 'maxHeight maxWidth minHeight minWidth'],
  // Options such as `fullWidth` are booleans.
  [firstOf(readSize, readBoolean), /(?:Height|Width)$/],
  // A font size of 0 crashes the app on Android.
  [positive, 'fontSize'],
  [
    readNumber,
    `blurRadius elevation fadeDuration inlineImagePadding letterSpacing lineHeight
    maxFontSizeMultiplier maxLength minimumFontScale nextFocusDown nextFocusForward nextFocusLeft
    nextFocusRight nextFocusUp numberOfLines opacity outlineOffset outlineWidth resizeMultiplier rotation
    scaleX scaleY scrollEventThrottle snapToInterval translateX translateY zIndex`,
  ],
  [
    readBoolean,
    `accessible adjustsFontSizeToFit allowFontScaling autoCorrect autoFocus caretHidden collapsable
    collapsableChildren collapsible contextMenuHidden disabled disableFullscreenUI disableIntervalMomentum
    editable focusable hasTVPreferredFocus horizontal includeFontPadding inverted isInvertedVirtualizedList
    multiline needsOffscreenAlphaCompositing nestedScrollEnabled pagingEnabled persistentScrollbar
    progressiveRenderingEnabled removeClippedSubviews renderToHardwareTextureAndroid screenReaderFocusable
    scrollEnabled scrollsChildToFocus secureTextEntry selectable selectTextOnFocus sendMomentumEvents
    shouldNotifyLoadEvents showsHorizontalScrollIndicator showSoftInputOnFocus showsVerticalScrollIndicator
    snapToEnd snapToStart`,
  ],
  [readText, /[cC]olor$/],
  [
    readText,
    `accessibilityHint accessibilityLabel accessibilityLiveRegion android_hyphenationFrequency autoCapitalize
    autoComplete backfaceVisibility borderStyle dataDetectorType ellipsizeMode fontFamily fontStyle
    fontWeight importantForAccessibility importantForAutofill inlineImageLeft keyboardType nativeID
    outlineStyle overflow overScrollMode placeholder resizeMethod returnKeyLabel returnKeyType role
    scrollPerfTag snapToAlignment submitBehavior testID textAlign textAlignVertical textBreakStrategy
    textDecorationLine textDecorationStyle`,
  ],
  [blendMode, 'mixBlendMode'],
  [oneOf('auto box-none box-only none'), 'pointerEvents'],
  [oneOf('center contain cover none repeat stretch'), 'resizeMode'],
);

const numbers = recordOf((_, value) => readNumber(value));

const effect: Reader = recordOf((name, value) =>
  name === 'inset' ? readBoolean(value) : firstOf(readSize, effect)(value),
);

const findStyle = byName(
  [readSize, /^border\w*Radius$/],
  [firstOf(readText, listOf(effect)), 'boxShadow filter'],
  [firstOf(readText, listOf(readText)), 'fontVariant'],
  [numbers, 'shadowOffset textShadowOffset'],
  [
    firstOf(readText, listOf(recordOf((_, value) => firstOf(readSize, listOf(readNumber))(value)))),
    'transform',
  ],
  [
    (value) => (Array.isArray(value) && value.length === 3 ? listOf(readSize) : readText)(value),
    'transformOrigin',
  ],
);

const androidRole = oneOf(
  `adjustable alert button checkbox combobox drawerlayout dropdownlist grid header horizontalscrollview
  iconmenu image imagebutton keyboardkey link list menu menubar menuitem none pager progressbar radio
  radiogroup scrollbar scrollview search slidingdrawer spinbutton summary switch tab tablist text timer
  togglebutton toolbar viewgroup webview`,
);

/** React Native's names for accessibility roles with another name on the web. */
const webRoles = new Map<unknown, string>([
  ['heading', 'header'],
  ['img', 'image'],
  ['presentation', 'none'],
  ['region', 'summary'],
  ['searchbox', 'search'],
  ['slider', 'adjustable'],
]);

const edgeMode = oneOf('additive maximum off');

const findProp = byName(
  [readFunction, /^(?:get|on|render)[A-Z]|Component$/],
  [readFunction, 'keyExtractor refreshControl'],
  [readNumber, /^border\w*Radius$|^aria-value(?:max|min|now)$/],
  [readText, /^aria-(?:label|live|valuetext)/],
  [readBoolean, /^aria-/],
  [readBoolean, 'android_disableSound cancelable readOnly refreshing'],
  [ignored, /^experimental_/],
  [(value) => androidRole(webRoles.get(value) ?? value), 'accessibilityRole'],
  [recordOf((_, value) => readBoolean(value)), 'accessibilityState'],
  [recordOf((name, value) => (name === 'text' ? readText : readNumber)(value)), 'accessibilityValue'],
  [readText, 'alt mode'],
  [numbers, 'contentOffset'],
  [firstOf(oneOf('fast normal'), readNumber), 'decelerationRate'],
  [
    firstOf(
      listOf(oneOf('bottom left right top')),
      recordOf((_, value) => edgeMode(value)),
    ),
    'edges',
  ],
  // The headers of a request may contain expressions.
  [recordOf((_, value) => (Array.isArray(value) ? value : readText(value))), 'headers'],
  [firstOf(readNumber, numbers), 'hitSlop'],
  [
    readNumber,
    `activeOpacity delayHoverIn delayHoverOut delayLongPress initialNumToRender initialScrollIndex
    maxToRenderPerBatch numColumns onEndReachedThreshold unstable_pressDelay updateCellsBatchingPeriod`,
  ],
  [positive, 'windowSize'],
  [listOf(readNumber), 'snapToOffsets stickyHeaderIndices'],
  // A text field accepts fewer values than a style.
  [oneOf('center left right'), 'textAlign'],
  [
    ignored,
    `acceptDragAndDropTypes android_ripple accessibilityActions accessibilityCollection accessibilityCollectionItem
    defaultSource internal_analyticTag loadingIndicatorSource loadingIndicatorSrc
    maintainVisibleContentPosition nativeBackgroundAndroid nativeForegroundAndroid src srcSet
    viewabilityConfigCallbackPairs`,
  ],
);

const STYLE = /[sS]tyle$/;

/** The names of props that contain the style of a plain view. */
const BOX_STYLE = /^style$|(?:[bB]utton|[cC]ontainer)Style$/;

/**
 * Converts corner radii in percent to points, because only plain views accept percentages. Without a known size, such a
 * radius is omitted.
 */
export function resolveBorderRadius<S>(style: S): S {
  if (!isObject(style)) return style;
  const side = Math.min(Number(style.width), Number(style.height));
  const percentRadii = Object.entries(style).filter(
    ([name, value]) => name.endsWith('Radius') && typeof value === 'string',
  );
  if (percentRadii.length === 0) return style;
  const pointRadii = percentRadii.map(([name, percentage]) => [
    name,
    (Number.parseFloat(String(percentage)) / 100) * side || undefined,
  ]);
  return { ...style, ...Object.fromEntries(pointRadii) };
}

const readStyleEntry = (name: string, value: unknown) => {
  const read = findStyle(name) ?? findCommon(name) ?? (findProp(name) ? ignored : readSize);
  return read(value);
};

/** Reads a style. A list of styles is flattened. */
const readStyle: Reader<object> = memoize((style) =>
  Array.isArray(style) ? Object.assign({}, ...style.map(readStyle)) : readEntries(style, readStyleEntry),
);

const readPlainStyle = memoize((style) => resolveBorderRadius(readStyle(style)));

/** The style of a plain view, which accepts corner radii in percent. */
export const readBoxStyle = readStyle as Reader<ViewStyle>;
export const readTextStyle = readPlainStyle as Reader<StyleProp<TextStyle>>;
export const readImageStyle = readPlainStyle as Reader<StyleProp<ImageStyle>>;

/** Converts a prop of a component in a published page. Unknown props stay unchanged. */
export function readViewProp(name: string, value: unknown): unknown {
  const read = findProp(name);
  if (read) return read(value);
  if (findStyle(name)) return undefined;
  const readCommon = findCommon(name);
  if (readCommon) return readCommon(value);
  if (name.endsWith('Props')) return recordOf(readViewProp)(value);
  if (!STYLE.test(name)) return value;
  return BOX_STYLE.test(name) ? readStyle(value) : readPlainStyle(value);
}
