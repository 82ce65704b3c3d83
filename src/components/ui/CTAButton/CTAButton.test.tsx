import { render, screen, userEvent } from '@testing-library/react-native';
import type { ImageSourcePropType } from 'react-native';
import { assetsImages } from '@/theme/images/assetsImages';
import { lightMode } from '@/theme/palettes';
import { ThemeProvider } from '@/theme/ThemeProvider';
import { CTAButton, type CTAButtonProps } from './CTAButton';

jest.useFakeTimers();

beforeEach(() => void jest.spyOn(console, 'error').mockImplementation(() => undefined));
afterEach(() => jest.restoreAllMocks());

const refusal = new Error('Sold out');

test.each<[string, CTAButtonProps['handleOnPress'], boolean]>([
  ['a fulfilled promise', async () => undefined, false],
  ['a rejected promise', () => Promise.reject(refusal), true],
  [
    'a thrown error',
    () => {
      throw refusal;
    },
    true,
  ],
  ['no promise', () => undefined, false],
  ['no handler', undefined, false],
])('the log after a press with %s', async (_name, handleOnPress, isLogged) => {
  await render(<CTAButton handleOnPress={handleOnPress} text="Buy" />);
  await userEvent.press(screen.getByRole('button', { name: 'Buy' }));
  expect(jest.mocked(console.error).mock.calls).toEqual(isLogged ? [[refusal]] : []);
});

test.each<[string, CTAButtonProps]>([
  ['disabled', { disabled: true }],
  ['loading', { loading: true }],
])('a %s button cannot be pressed', async (_name, props) => {
  const handleOnPress = jest.fn();
  await render(<CTAButton handleOnPress={handleOnPress} text="Buy" {...props} />);
  const button = screen.getByRole('button', { name: 'Buy' });
  await userEvent.press(button);
  expect(handleOnPress).not.toHaveBeenCalled();
  expect(button).toBeDisabled();
});

test.each<[string, CTAButtonProps, ImageSourcePropType]>([
  ['white', {}, assetsImages.loaderWhite],
  ['black on a light button', { type: 'secondary' }, assetsImages.loaderBlack],
  ['black on request', { hasBlackSpinner: true }, assetsImages.loaderBlack],
])('a loading button shows a spinner instead of its text: %s', async (_name, props, source) => {
  await render(<CTAButton loading text="Buy" {...props} />);
  expect(screen.queryByText('Buy')).toBeNull();
  expect(screen.getByTestId('spinner')).toHaveProp('source', source);
});

test.each<['dark' | 'light', CTAButtonProps['type'], ImageSourcePropType]>([
  ['light', 'tertiary', assetsImages.loaderBlack],
  ['dark', 'tertiary', assetsImages.loaderWhite],
  ['dark', 'secondary', assetsImages.loaderWhite],
])(
  'in the %s theme the spinner of a button of type %s contrasts with its background',
  async (theme, type, source) => {
    await render(
      <ThemeProvider themeName={theme}>
        <CTAButton loading text="Buy" type={type} />
      </ThemeProvider>,
    );
    expect(screen.getByTestId('spinner')).toHaveProp('source', source);
  },
);

test('a disabled button is gray in every type, unless its style says otherwise', async () => {
  await render(<CTAButton disabled style={{ height: 40 }} text="Buy" type="secondary" />);
  expect(screen.getByRole('button')).toHaveStyle({
    backgroundColor: lightMode.buttonInactive,
    borderColor: lightMode.buttonInactive,
    height: 40,
  });
  expect(screen.getByText('Buy')).toHaveStyle({ color: lightMode.textSecondary, letterSpacing: 2 });
});
