import { useAnalyticsInstance, useAnalyticsInstances } from './analyticsHooks';
import { renderDomainHook } from './domains/testing';

async function start(instances: Record<string, object>) {
  const { runAndWait } = await renderDomainHook('analytics', instances, () => ({
    ...useAnalyticsInstance(),
    ...useAnalyticsInstances(),
  }));
  return runAndWait;
}

test('each source is called only for the events that it supports, and only clicks are reported with their data', async () => {
  const [click, screenview] = [jest.fn(), jest.fn()];
  const run = await start({ north: { click }, south: { click: jest.fn(), screenview } });
  await run(({ getAnalyticsInstance }) => {
    getAnalyticsInstance()?.dispatchAnalyticsClickEvent();
    getAnalyticsInstance()?.dispatchAnalyticsClickEvent({ button: 'buy' });
    getAnalyticsInstance('south')?.dispatchAnalyticsScreenViewEvent({ screen: 'home' });
    getAnalyticsInstance()?.dispatchAnalyticsScreenViewEvent({ screen: 'home' });
  });
  expect(click.mock.calls).toEqual([[{}], [{ button: 'buy' }]]);
  expect(screenview.mock.calls).toEqual([[{}]]);
});

test('a failed report stores its reason as text, and the next report is still sent', async () => {
  const click = jest.fn().mockRejectedValueOnce(new TypeError('offline'));
  const run = await start({ shop: { click } });
  const press = async () => {
    const value = await run(({ getAnalyticsInstances }) =>
      getAnalyticsInstances()[0]?.dispatchAnalyticsClickEvent(),
    );
    return value.getAnalyticsInstance()?.analyticsEvent;
  };
  expect(await press()).toEqual({ status: 'failure', failure: 'TypeError: offline' });
  expect(await press()).toEqual({ status: 'success' });
});
