import { useContentInstance } from './contentHooks';
import { renderDomainHook } from './testing';

const start = (implementation: object) =>
  renderDomainHook('content', { editors: implementation }, () => useContentInstance());

test('an entry contains the content for its id, or the reason why it could not be fetched', async () => {
  const { runAndWait: run } = await start({
    fetchContentModelInstance(id: string) {
      if (id === 'gone') throw new Error('No such entry');
      return { headline: 'Spring' };
    },
  });
  await run((content) => {
    content?.addContentEntry('hero');
    content?.addContentEntry('gone');
  });
  const content = await run((value) => {
    value?.getContentEntry('hero')?.fetchSelectedContentResults();
    value?.getContentEntry('gone')?.fetchSelectedContentResults();
  });
  expect(content?.getContentEntry('hero')?.contentEntry).toEqual({
    status: 'success',
    payload: { contentInstanceId: 'hero', value: { headline: 'Spring' } },
  });
  expect(content?.getContentEntry('gone')?.contentEntry).toMatchObject({
    status: 'failure',
    failure: 'Error: No such entry',
  });
});

test('a new list of available content replaces the old one', async () => {
  const fetchAvailableContentModels = jest
    .fn()
    .mockResolvedValueOnce([{ id: 1 }, { id: 2 }])
    .mockResolvedValueOnce([{ id: 2 }]);
  const { runAndWait: run } = await start({ fetchAvailableContentModels });
  const first = await run((content) => content?.fetchAvailableContentResults());
  expect(first?.availableContent.payload).toEqual([{ id: 1 }, { id: 2 }]);
  const second = await run((content) => content?.fetchAvailableContentResults({ type: 'hero' }));
  expect(second?.availableContent.payload).toEqual([{ id: 2 }]);
  expect(fetchAvailableContentModels.mock.calls).toEqual([[{}], [{ type: 'hero' }]]);
});
