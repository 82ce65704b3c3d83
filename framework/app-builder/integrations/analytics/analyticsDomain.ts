import { type AsyncState, createIdleState } from '@framework/app-builder/async/asyncState';
import { createLens } from '@framework/app-builder/store/lenses';
import { asyncValue } from '../domain/asyncValue';
import { defineDomain } from '../domain/defineDomain';
import type { InstanceArguments } from '../domain/domainActions';
import {
  type ActionMatcher,
  type BoundActions,
  bindActions,
  createActionFactory,
} from '../domain/recordActions';

/** The operations of a source that the analytics domain calls. A source may lack any of them. */
type AnalyticsImplementation = {
  click?(clickData: unknown): unknown;
  screenview?(data: object): unknown;
  genericEvent?(data: object): unknown;
};

type Arguments = InstanceArguments<AnalyticsImplementation>;

const action = createActionFactory(({ instanceId }: Arguments) => ({ instanceId }));

/** The events that are sent to analytics services. Only a click contains the caller's data. */
const actions = {
  dispatchAnalyticsClickEvent: action(
    'analytics:dispatch:clickEvent',
    (analytics, clickData?: unknown) => [{ ...analytics, clickData }] as const,
  ),
  dispatchAnalyticsScreenViewEvent: action(
    'analytics:dispatch:screenViewEvent',
    (analytics, _data?: unknown) => [analytics] as const,
  ),
  dispatchAnalyticsGenericEvent: action(
    'analytics:dispatch:genericEvent',
    (analytics, _data?: unknown) => [analytics] as const,
  ),
};

export type AnalyticsInstanceState = {
  readonly instanceId: string;
  readonly implementationName: string;
  readonly actionCreators: BoundActions<typeof actions>;
  /** Always idle: the outcome of a report is visible only in the store's actions. */
  readonly analyticsEvent: AsyncState<unknown>;
};

const event = asyncValue({
  actionKey: 'analytics:dispatch.async',
  lens: createLens<AnalyticsInstanceState>().extendWithPath('analyticsEvent'),
});

const reportOn = <T>(when: ActionMatcher<T>, call: (payload: T) => unknown) =>
  event.callOn({ when, call, toPayload: (_response, current) => current ?? '' });

/** Sends the shopper's events to analytics services. */
export const {
  createEffect: createAnalyticsDomainEffect,
  createReducer: createAnalyticsDomainReducer,
  initialState: analyticsDomainInitialState,
} = defineDomain({
  domainName: 'analytics',
  createInstanceInitialState: (args: Arguments): AnalyticsInstanceState => ({
    instanceId: args.instanceId,
    implementationName: args.implementationName,
    actionCreators: bindActions(actions, args),
    analyticsEvent: createIdleState(undefined),
  }),
  behaviors: [
    reportOn(actions.dispatchAnalyticsClickEvent, ([{ clickData, instance }]) =>
      instance.click?.(clickData ?? {}),
    ),
    reportOn(actions.dispatchAnalyticsScreenViewEvent, ([{ instance }]) => instance.screenview?.({})),
    reportOn(actions.dispatchAnalyticsGenericEvent, ([{ instance }]) => instance.genericEvent?.({})),
  ],
});
