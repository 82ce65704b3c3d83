import '@tests/phone/renderer';
import { ChoicePicker } from '@platform/controls/choicePicker';
import type { Focusable } from '@platform/controls/fieldHints.types';
import { takeFocus } from '@platform/controls/takeFocus';
import { layOut, listAnnounced, renderOnPhone } from '@tests/phone/renderer';
import { scrolledIntoView } from '@tests/phone/screenReader';
import { act, createRef, type ReactElement } from 'react';
import { AccessibilityInfo, findNodeHandle, ScrollView, Text, View } from 'react-native';
import { ReadAfter, ReadingAnchor, ScrolledReadingAnchor } from './readingOrder';

// The package's native view exists only in a build.
jest.mock('@react-native-picker/picker', () => ({ Picker: 'RCTView' }));

afterEach(() => {
  jest.clearAllMocks();
  scrolledIntoView.length = 0;
});

/** Native views exist one frame after a render. */
const nextFrame = () => new Promise(requestAnimationFrame);

async function renderAndListAnnounced(element: ReactElement): Promise<string[]> {
  renderOnPhone(element);
  layOut();
  await act(nextFrame);
  const announced = listAnnounced();
  renderOnPhone(null);
  return announced;
}

test('a screen reader reads a bar at its `ReadingAnchor`', async () => {
  const anchor = createRef<View>();
  const announced = await renderAndListAnnounced(
    <>
      <View style={{ padding: 20 }}>
        <Text>Sizes</Text>
        <ReadingAnchor ref={anchor} />
        <Text>Description</Text>
      </View>
      <ReadAfter anchor={anchor}>
        <Text>Add to Bag</Text>
      </ReadAfter>
    </>,
  );
  expect(announced).toEqual(['Sizes', 'Add to Bag', 'Description']);
});

test('a screen reader reads a copy of a bar’s button inside the scroll view, and the bar itself after that', async () => {
  const anchor = createRef<View>();
  const render = (Anchor: typeof ScrolledReadingAnchor) => (
    <View style={{ height: 100 }}>
      <ScrollView>
        <Text>Sizes</Text>
        <Anchor ref={anchor}>
          <Text>Add to Bag</Text>
        </Anchor>
        <Text style={{ height: 200 }}>Description</Text>
      </ScrollView>
      <ReadAfter anchor={anchor}>
        <Text>Add to Bag, in the bar</Text>
      </ReadAfter>
    </View>
  );
  expect(await renderAndListAnnounced(render(({ ref }) => <ReadingAnchor ref={ref} />))).toEqual([
    'Sizes',
    'Description',
  ]);
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  renderOnPhone(render(ScrolledReadingAnchor));
  await act(nextFrame);
  expect(await renderAndListAnnounced(render(ScrolledReadingAnchor))).toEqual([
    'Sizes',
    'Add to Bag',
    'Description',
    'Add to Bag, in the bar',
  ]);
});

test('a screen reader moves to a select list with an error', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const list = createRef<Focusable>();
  const sendEvent = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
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
  expect(sendEvent.mock.calls.map(([view]) => view.childElementCount)).toEqual([0]);
});

test('a screen reader moves to a control once its native view exists, and scrolls it into view', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const control = createRef<View>();
  const scrolledBefore: number[] = [];
  const sendEvent = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation(() => {
    scrolledBefore.push(...scrolledIntoView);
  });
  renderOnPhone(
    <View
      ref={(view) => {
        control.current = view;
        takeFocus(view);
      }}
    />,
  );
  expect(sendEvent).not.toHaveBeenCalled();
  await nextFrame();
  expect(sendEvent.mock.calls).toEqual([[control.current, 'focus']]);
  expect(scrolledBefore).toEqual([findNodeHandle(control.current)]);
});
