import { registerFeedHandlers } from './feedHandlers';
import { emit } from './service/eventBus';

test('the app learns of a press even if no story has loaded yet', () => {
  const handleAnalytics = jest.fn();
  registerFeedHandlers({ handleAnalytics });
  emit('viewLink', { contentType: 'feed', id: '1', title: 'Linen', value: '/shop' });
  expect(handleAnalytics).toHaveBeenCalledWith('1', 'Linen', 'deep-link', '/shop', null);
});
