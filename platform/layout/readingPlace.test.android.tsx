import '@tests/phone/renderer';
import { HalfScreenSheet } from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import { ChoicePicker } from '@platform/controls/choicePicker';
import type { Focusable } from '@platform/controls/fieldHints.types';
import { takeFocus } from '@platform/controls/takeFocus';
import { scrolledIntoView } from '@tests/phone/reading';
import { layOut, listAnnounced, renderOnPhone } from '@tests/phone/renderer';
import { act, createRef, type ReactElement } from 'react';
import { AccessibilityInfo, findNodeHandle, ScrollView, Text, View } from 'react-native';
import { ReadAt, ReadingPlace, ScrolledPlace } from './readingPlace';

// The package's native view exists only in a build.
jest.mock('@react-native-picker/picker', () => ({ Picker: 'RCTView' }));

afterEach(() => {
  jest.clearAllMocks();
  scrolledIntoView.length = 0;
});

/** A native view exists one frame after its render. */
const nextFrame = () => new Promise(requestAnimationFrame);

async function listAsRead(element: ReactElement): Promise<string[]> {
  renderOnPhone(element);
  layOut();
  await nextFrame();
  return listAnnounced();
}

test('a screen reader reaches a bar at its `ReadingPlace`, between what is above and below it', async () => {
  const place = createRef<View>();
  const heard = await listAsRead(
    <>
      <View style={{ padding: 20 }}>
        <Text>Sizes</Text>
        <ReadingPlace ref={place} />
        <Text>Description</Text>
      </View>
      <ReadAt place={place}>
        <Text>Add to Bag</Text>
      </ReadAt>
    </>,
  );
  expect(heard).toEqual(['Sizes', 'Add to Bag', 'Description']);
});

test('a screen reader finds the button of a bar inside a scroll view, since it does not leave that before its end', async () => {
  const place = createRef<View>();
  const render = (Place: typeof ScrolledPlace) => (
    <View style={{ height: 100 }}>
      <ScrollView>
        <Text>Sizes</Text>
        <Place ref={place}>
          <Text>Add to Bag</Text>
        </Place>
        <Text style={{ height: 200 }}>Description</Text>
      </ScrollView>
      <ReadAt place={place}>
        <Text>Add to Bag, in the bar</Text>
      </ReadAt>
    </View>
  );
  expect(await listAsRead(render(({ ref }) => <ReadingPlace ref={ref} />))).toEqual(['Sizes', 'Description']);
  renderOnPhone(null);
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  renderOnPhone(render(ScrolledPlace));
  await act(nextFrame);
  expect(await listAsRead(render(ScrolledPlace))).toEqual([
    'Sizes',
    'Add to Bag',
    'Description',
    'Add to Bag, in the bar',
  ]);
});

test('a sheet is read before its close button, which is behind and above it', async () => {
  const heard = await listAsRead(
    <HalfScreenSheet visible Window={({ children }) => <View style={{ height: 800 }}>{children}</View>}>
      <Text>Sort by</Text>
      <Text>Price</Text>
    </HalfScreenSheet>,
  );
  expect(heard).toEqual(['Sort by', 'Price', 'Close the modal!']);
});

test('a screen reader moves to a select list with an error', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const list = createRef<Focusable>();
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  renderOnPhone(
    <ChoicePicker
      choices={[]}
      onChoose={() => {}}
      onClose={() => {}}
      onOpen={() => {}}
      ref={(control) => {
        list.current = control;
      }}
    />,
  );
  list.current?.focus();
  await nextFrame();
  // The list itself, not its container.
  expect(lead.mock.calls.map(([view]) => view.childElementCount)).toEqual([0]);
});

test('a screen reader moves to a control once its native view exists, and scrolls it into view', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const control = createRef<View>();
  const seen: number[] = [];
  const lead = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {
    seen.push(...scrolledIntoView);
  });
  renderOnPhone(
    <View
      ref={(view) => {
        control.current = view;
        takeFocus(view);
      }}
    />,
  );
  expect(lead).not.toHaveBeenCalled();
  await nextFrame();
  expect(lead.mock.calls).toEqual([[control.current, 'focus']]);
  expect(seen).toEqual([findNodeHandle(control.current)]);
});
