/*
 * Keeps the tab bar's height and the bottom safe area in one external store, which components
 * follow through a hook and other code reads and writes through plain functions.
 */
import { isIos } from '@/core/constants';
import { createExternalState } from '@/core/externalState/createExternalState';

export type TabBarMetrics = { tabBarHeight: number; safeAreaBottom: number };

/** Until the bar has been drawn and measured, its usual height. */
const unmeasured: TabBarMetrics = { tabBarHeight: isIos ? 84 : 50, safeAreaBottom: 0 };

export const [useTabBarMetrics, tabBarMetricsService] = createExternalState(unmeasured);

export const getTabBarMetrics = (): TabBarMetrics => tabBarMetricsService.getState();

export function setTabBarMetrics(metrics: TabBarMetrics): void {
  const { tabBarHeight, safeAreaBottom } = getTabBarMetrics();
  // Compares the numbers, since a new object with equal values is not identical to the stored one.
  if (metrics.tabBarHeight === tabBarHeight && metrics.safeAreaBottom === safeAreaBottom) return;
  tabBarMetricsService.setState(metrics);
}
