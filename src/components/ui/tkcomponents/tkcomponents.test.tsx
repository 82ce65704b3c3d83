/*
 * Renders three of the adapted components and checks a price's format by locale, a carousel's
 * label and end callback, and a section that opens on a press. The tests share the locale of
 * `i18n`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import Big from 'big.js';
import { Text } from 'react-native';
import { i18n } from '@/i18n/i18n';
import { Accordion, MultiCarousel, Price } from '.';

test('amounts are written as the shopper’s language does', async () => {
  const price = { currencyCode: 'JPY', value: new Big(12400) };
  await render(<Price price={price} />);
  expect(screen.root).toHaveTextContent('¥12,400');
  i18n.setLocale('ja');
  await render(<Price price={price} />);
  // Japanese has the full-width yen sign, which is a different character from the one expected
  // above.
  expect(screen.root).toHaveTextContent('￥12,400');
  // The locale outlives this test, and the next one looks for the English label "Next".
  i18n.setLocale('en');
});

test('a carousel has the app’s texts, and can scroll freely to its end', async () => {
  const onEndReached = jest.fn();
  await render(
    <MultiCarousel
      accessibilityLabel="Coats"
      data={['Parka', 'Cape']}
      noSnap
      onEndReached={onEndReached}
      renderItem={({ item }) => <Text>{item}</Text>}
      showArrow
    />,
  );
  expect(screen.getByRole('button', { name: 'Next' })).toBeOnTheScreen();
  const size = { height: 100, width: 350 };
  fireEvent(screen.getByLabelText('Coats'), 'layout', { nativeEvent: { layout: { x: 0, y: 0, ...size } } });
  // The content is just as wide as the visible part, 350, so its end is reached without any
  // scrolling.
  fireEvent(screen.getByLabelText('Coats'), 'contentSizeChange', size.width, size.height);
  expect(onEndReached).toHaveBeenCalledTimes(1);
});

test('a press on a field in the title of a section opens it, too', async () => {
  await render(<Accordion content={<Text>Dry clean only</Text>} title="Details" />);
  fireEvent.press(screen.getByRole('button'), { target: { tagName: 'INPUT' } });
  expect(screen.getByText('Dry clean only')).toBeOnTheScreen();
});
