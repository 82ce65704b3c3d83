import '@framework/engagement/blocks/registerBlocks';
import { renderBlocks } from '@framework/engagement/blocks/testing';
import { getAllKeys, multiRemove, multiSet } from '@platform/storage/storage';
import { act, fireEvent, screen } from '@testing-library/react-native';

const banner = {
  private_type: 'DismissibleBanner',
  items: [{ private_type: 'Text', id: 't', text: 'Sale' }, { private_type: 'InteractivePoll' }],
};

const render = (fields: object) => renderBlocks([{ ...banner, ...fields }]);
const close = () => act(async () => void fireEvent.press(screen.getByRole('button', { name: 'Close' })));

test.each<[string, object, boolean]>([
  ['an id stays closed', { id: 'b' }, true],
  ['no id reappears', {}, false],
])('a closed banner with %s', async (_case, fields, staysClosed) => {
  await render(fields);
  await close();
  expect(screen.queryByText('Sale')).toBeNull();
  await render(fields);
  expect(screen.queryByText('Sale') === null).toBe(staysClosed);
});

// Earlier versions of the app stored other keys: with the banner's position, or without "cid".
test.each([
  ['p1:cid:sale', true],
  ['p1:sale', true],
  ['p1:cid:sale:idx:3', true],
  ['p1:cid:sale:in:0', true],
  ['p1:cid:sale:idx:3:in:0', false],
  ['p1:cid:sales:idx:3', false],
  ['p2:cid:sale', false],
])('the stored key of a closed banner "%s" hides the banner "p1:cid:sale": %s', async (id, isHidden) => {
  await multiRemove(await getAllKeys());
  await multiSet([[`DismissibleBanner_${id}`, 'true']]);
  await render({ id: 'p1:cid:sale' });
  expect(screen.queryByText('Sale') === null).toBe(isHidden);
});

test('keeps a banner if its dismissal can’t be stored', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  await render({ id: 'b' });
  const setItem = () => {
    throw new Error('full');
  };
  const fullStorage = jest.replaceProperty(globalThis, 'localStorage', { ...localStorage, setItem });
  await close();
  fullStorage.restore();
  expect(screen.getByText('Sale')).toBeVisible();
});

test('a press on a banner opens its link', async () => {
  const { handleAction } = await render({ cid: 'x', link: '/sale' });
  fireEvent.press(screen.getByText('Sale'));
  expect(handleAction).toHaveBeenCalledWith(
    expect.objectContaining({
      type: 'deep-link',
      value: '/sale',
      id: 'p1',
      name: 'Spring',
      componentId: 'x',
    }),
  );
});
