import { type AsyncState, loadInto } from '@framework/app-builder/store/asyncState';
import { field, type Stateful } from '@framework/app-builder/store/records';

/** The operations of a source that the analytics domain calls. A source may lack any of them. */
type AnalyticsImplementation = {
  click?(clickData: unknown): unknown;
  screenview?(data: object): unknown;
  genericEvent?(data: object): unknown;
};

/** The outcome of the last event. */
type InstanceState = { readonly analyticsEvent: AsyncState<unknown> };

/** Creates an analytics service, to which a page reports events. Only a click contains the caller's data. */
export function createAnalyticsInstance(
  source: AnalyticsImplementation,
  id: string,
  instance: Stateful<InstanceState>,
) {
  const event = field(instance, 'analyticsEvent');
  const initialState: InstanceState = { analyticsEvent: { status: 'idle', payload: undefined } };
  return {
    ...initialState,
    id,
    dispatchAnalyticsClickEvent: loadInto(event, (clickData: unknown = {}) => source.click?.(clickData)),
    dispatchAnalyticsScreenViewEvent: loadInto(event, (_data?: unknown) => source.screenview?.({})),
    dispatchAnalyticsGenericEvent: loadInto(event, (_data?: unknown) => source.genericEvent?.({})),
  };
}
