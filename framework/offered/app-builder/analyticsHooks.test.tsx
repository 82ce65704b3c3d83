import { renderDomainHook } from '@framework/app-builder/integrations/testing/renderDomainHook';
import type { Action } from '@framework/app-builder/store/actions';
import { useAnalyticsInstance, useAnalyticsInstances } from './analyticsHooks';

async function start(instances: Record<string, object>) {
  const { runAndWait: run, store } = await renderDomainHook('analytics', instances, () => ({
    ...useAnalyticsInstance(),
    ...useAnalyticsInstances(),
  }));
  const reported: unknown[][] = [];
  store.registerHandler(({ actionKey, filterMetadata, payload, subtype }: Action) => {
    if (actionKey === 'analytics:dispatch.async')
      reported.push([filterMetadata?.instanceId, subtype, payload]);
  });
  return { reported, run };
}

test('each source is called only for the events that it supports, and only clicks are reported with their data', async () => {
  const [click, screenview] = [jest.fn(), jest.fn()];
  const { reported, run } = await start({ north: { click }, south: { click: jest.fn(), screenview } });
  await run(({ getAnalyticsInstance }) => {
    getAnalyticsInstance()?.dispatchAnalyticsClickEvent();
    getAnalyticsInstance()?.dispatchAnalyticsClickEvent({ button: 'buy' });
    getAnalyticsInstance('south')?.dispatchAnalyticsScreenViewEvent({ screen: 'home' });
  });
  expect(click.mock.calls).toEqual([[{}], [{ button: 'buy' }]]);
  expect(screenview.mock.calls).toEqual([[{}]]);
  // Of two simultaneous clicks, only the outcome of the newer one is reported.
  expect(reported.filter(([, subtype]) => subtype === 'async:succeed')).toEqual([
    ['north', 'async:succeed', ''],
    ['south', 'async:succeed', ''],
  ]);
});

test('a failed report stores its reason as text, and the next report is still sent', async () => {
  const click = jest.fn().mockRejectedValueOnce(new TypeError('offline'));
  const { reported, run } = await start({ shop: { click } });
  const press = () => run((value) => value.getAnalyticsInstances()[0]?.dispatchAnalyticsClickEvent());
  await press();
  await press();
  expect(reported).toEqual([
    ['shop', 'async:load', undefined],
    ['shop', 'async:fail', 'TypeError: offline'],
    ['shop', 'async:load', undefined],
    ['shop', 'async:succeed', ''],
  ]);
});
