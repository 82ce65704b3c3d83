/*
 * Checks which source wins for each style value of a text: its type, the single props, or `style`.
 * The table renders one text per row and compares its resulting style, and the tests after it
 * cover the theme's color and the conversion of escaped line breaks.
 */
import { render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { fontFamily, fonts } from '@/theme/fonts';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { Text, type TextProps } from './Text';

/**
 * The base family has no line height, and this is also the light text color that applies without a
 * provider.
 */
const defaultStyle = { color: '#141414', fontFamily, fontSize: 14, letterSpacing: 1, lineHeight: undefined };
/**
 * The size '3xs' replaces the family's font size of 14 with 8, and adds the line height of 10.
 */
const boldStyle = {
  color: '#141414',
  fontFamily: fonts['secondary-bold'],
  fontSize: 8,
  fontWeight: '700',
  letterSpacing: 1,
  lineHeight: 10,
  textTransform: 'uppercase',
};

// Only the listed properties are compared. Relative spacing multiplies the factor by a font size:
// 0.2 × 10 from the type gives 2, 0.1 × 20 from the later entry of the style array gives 2, and
// 0.1 × 30 from the prop gives 3, since the prop is looked up before the style.
test.each<[string, TextProps, object]>([
  ['no type', {}, defaultStyle],
  ['a type', { type: 'proxima-bold-3xs' }, boldStyle],
  [
    'spacing as a part of the size of the type',
    { type: 'proxima-medium-2xs', letterSpacingPercentage: 0.2 },
    { letterSpacing: 2 },
  ],
  [
    'spacing as a part of the size in the style',
    { letterSpacingPercentage: 0.1, style: [{ fontSize: 8 }, { fontSize: 20 }] },
    { fontSize: 20, letterSpacing: 2 },
  ],
  [
    'spacing as a part of the size in the props',
    { letterSpacingPercentage: 0.1, fontSize: 30, style: { fontSize: 20 } },
    { letterSpacing: 3 },
  ],
  [
    'absolute spacing, which wins',
    { letterSpacing: 1.5, letterSpacingPercentage: 0.2 },
    { letterSpacing: 1.5 },
  ],
  ['a color', { color: 'red' }, { color: 'red' }],
  ['a color in the style, which wins', { color: 'red', style: { color: 'blue' } }, { color: 'blue' }],
  [
    'a shrinking font, which does not use the line height of its type',
    { adjustsFontSizeToFit: true, type: 'proxima-bold-3xs' },
    { fontSize: 8, lineHeight: undefined },
  ],
  [
    'a shrinking font with an explicit line height',
    { adjustsFontSizeToFit: true, lineHeight: 12, type: 'proxima-bold-3xs' },
    { lineHeight: 12 },
  ],
])('a text with %s has the right style', async (_name, props, style) => {
  await render(<Text {...props}>Bag</Text>);
  expect(screen.getByText('Bag')).toHaveStyle(style);
});

test('the color follows the nearest theme', async () => {
  await render(
    <ThemeProvider themeName="dark">
      <Text>Bag</Text>
    </ThemeProvider>,
  );
  expect(screen.getByText('Bag')).toHaveStyle({ color: '#FFFFFF' });
});

test('each escaped line break becomes a real one', async () => {
  // `String.raw` keeps the backslashes as characters; a plain template would already contain real
  // breaks. The longer sequence has to be replaced first, or its "\r" would stay in the text.
  await render(<Text parseEscapedNewlines>{String.raw`Bring your ID.\r\nBring the card.\nThank you.`}</Text>);
  expect(screen.getByText('Bring your ID.\nBring the card.\nThank you.')).toBeVisible();
});

// The child is an element, which has no `replaceAll`, so only strings may be parsed.
test('content that is not a text stays as it is', async () => {
  await render(
    <Text parseEscapedNewlines>
      <View testID="inside" />
    </Text>,
  );
  expect(screen.getByTestId('inside')).toBeVisible();
});
