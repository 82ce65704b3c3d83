import { sampleImage } from '@framework/ui-kit/previews/sampleImage';
import { render, screen, userEvent } from '@testing-library/react-native';
import { LocationItem, type LocationItemProps } from './LocationItem';
import { DistanceUnit } from './StoreLocation';

const hours = [0, 1, 2, 3, 4, 5, 6].map((dayOfWeek) => ({ dayOfWeek, open: '9 AM', close: '9 PM' }));
const store = {
  address: { address1: '1 Main Street', city: 'Boston' },
  buttonTitle: 'Choose',
  distance: { unit: DistanceUnit.Mile, value: 2 },
  hours,
  locationName: 'Corla',
  navIcon: sampleImage('#111'),
  onButtonPress: jest.fn(),
  onNavButtonPress: jest.fn(),
  onPhoneButtonPress: jest.fn(),
  phone: '555-0132',
  phoneIcon: sampleImage('#222'),
  storeImage: sampleImage('#333'),
};

const warn = jest.spyOn(console, 'warn').mockImplementation(() => undefined);
beforeEach(() => jest.clearAllMocks());
afterAll(() => warn.mockRestore());

const NAVIGATE = 'Start navigating to Corla';
const CALL = 'Call Corla';
const LINK = 'call 555-0132';

/** The expected buttons in their order, and the distance where it is shown. */
test.each([
  [undefined, [LINK, NAVIGATE, '2 mi']],
  ['12', [LINK, NAVIGATE, '2 mi']],
  ['2', [LINK, NAVIGATE, '2 mi', 'Choose']],
  ['3', [NAVIGATE, '2 mi', 'Choose']],
  ['4', [CALL, 'Choose']],
  ['5', ['2 mi | Boston', CALL, NAVIGATE]],
  ['6', ['2 mi | Boston', CALL, NAVIGATE, 'Choose']],
  ['7', ['picture', '2 mi | Boston', NAVIGATE, CALL]],
  ['8', ['picture', '2 mi | Boston', NAVIGATE, CALL, 'Choose']],
  ['9', ['picture', '2 mi | Boston', NAVIGATE, 'Choose']],
  ['10', ['picture', '2 mi | Boston', CALL, 'Choose']],
  ['11', ['2 mi | Boston', 'Choose', NAVIGATE, '2 mi', CALL]],
])('format %s shows %j', async (format, expected) => {
  await render(<LocationItem {...store} format={format} />);
  const renderedElements = screen.root
    ?.findAll(({ type }) => typeof type === 'string')
    .flatMap(({ props }) => {
      if (props.source === store.storeImage) return 'picture';
      if (props.accessibilityRole === 'button') return props.accessibilityLabel;
      return String(props.children).startsWith('2 mi') ? props.children : [];
    });
  expect(renderedElements).toEqual(expected);
  expect(warn).not.toHaveBeenCalled();
});

test.each<[string, Partial<LocationItemProps>, string, boolean]>([
  ['1', { onPhoneButtonPress: undefined }, 'onPhoneButtonPress is required for this format', false],
  ['11', { onButtonPress: undefined }, 'onButtonPress is required for this format', false],
  ['11', { buttonTitle: undefined }, 'buttonTitle is required for this format', false],
  ['3', { buttonTitle: undefined }, 'buttonTitle is required for this format', true],
  ['3', { onButtonPress: undefined }, 'onButtonPress must be specified to display bottom button', true],
])('format %s without a required prop logs a warning', async (format, props, warning, isRendered) => {
  await render(<LocationItem {...store} format={format} {...props} />);
  expect(warn).toHaveBeenCalledWith(warning);
  expect(screen.queryByText('Corla') !== null).toBe(isRendered);
  expect(screen.queryByText('Choose')).toBeNull();
});

test('each button calls its own handler', async () => {
  await render(<LocationItem {...store} format="6" />);
  const user = userEvent.setup();
  for (const [name, onPress] of [
    [NAVIGATE, store.onNavButtonPress],
    [CALL, store.onPhoneButtonPress],
    ['Choose', store.onButtonPress],
  ] as const) {
    await user.press(screen.getByRole('button', { name }));
    expect(onPress).toHaveBeenCalledTimes(1);
  }
});

test('whether a store is open is computed each time it is rendered', async () => {
  jest.useFakeTimers({ now: new Date('2026-12-23T21:00:00') });
  await render(<LocationItem {...store} hourFormat="3" />);
  expect(screen.getByText('Open | Closes 9 PM')).toBeOnTheScreen();
  jest.setSystemTime(new Date('2026-12-23T21:01:00'));
  await screen.rerender(<LocationItem {...store} hourFormat="3" />);
  expect(screen.getByText('Closed | Closes 9 PM')).toBeOnTheScreen();
  jest.useRealTimers();
});
