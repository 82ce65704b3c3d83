import '@tests/phone/renderer';
import { HalfScreenSheet } from '@framework/ui-kit/ModalHalfScreen/HalfScreenSheet';
import { ChoicePicker } from '@platform/controls/choicePicker';
import type { Focusable } from '@platform/controls/fieldHints.types';
import { takeFocus } from '@platform/controls/takeFocus';
import { scrolledIntoView } from '@tests/phone/reading';
import { layOut, listHeard, renderOnPhone } from '@tests/phone/renderer';
import { act, createRef, type ReactElement } from 'react';
import { AccessibilityInfo, findNodeHandle, ScrollView, Text, View } from 'react-native';
import { ReadAt, ReadingPlace, ScrolledPlace } from './readingPlace';

// The package's own view is made as the app is built.
jest.mock('@react-native-picker/picker', () => ({ Picker: 'RCTView' }));

afterEach(() => {
  jest.clearAllMocks();
  scrolledIntoView.length = 0;
});

/** A view that is rendered by a script reaches the system with its next frame. */
const nextFrame = () => new Promise(requestAnimationFrame);

async function listAsRead(element: ReactElement): Promise<string[]> {
  renderOnPhone(element);
  layOut();
  await nextFrame();
  return listHeard();
}

test('a screen reader comes to a bar at its `ReadingPlace`, between what lies above and below it', async () => {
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

test('a screen reader finds the button of a bar inside what scrolls, since it does not leave that before its end', async () => {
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

test('a sheet is heard before the way out of it, which lies behind and above it', async () => {
  const heard = await listAsRead(
    <HalfScreenSheet visible Window={({ children }) => <View style={{ height: 800 }}>{children}</View>}>
      <Text>Sort by</Text>
      <Text>Price</Text>
    </HalfScreenSheet>,
  );
  expect(heard).toEqual(['Sort by', 'Price', 'Close the modal!']);
});

test('a screen reader is led to a list of choices with a fault', async () => {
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
  // The list itself, not the frame around it.
  expect(lead.mock.calls.map(([view]) => view.childElementCount)).toEqual([0]);
});

test('a screen reader is led to a control that the system has by then, and that is in view', async () => {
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
