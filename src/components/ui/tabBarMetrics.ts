/*
 * Shares the tab bar's latest height and bottom safe area, through a hook for components and a
 * plain getter for other code such as `showToast`.
 */
import { createExternalState } from '@framework/state/createExternalState';

type TabBarMetrics = { tabBarHeight: number; safeAreaBottom: number };

/** The usual height of the tab bar, until it has been measured. */
const unmeasured: TabBarMetrics = { tabBarHeight: 50, safeAreaBottom: 0 };

export const [useTabBarMetrics, tabBarMetricsService] = createExternalState(unmeasured);

export const getTabBarMetrics = (): TabBarMetrics => tabBarMetricsService.getState();

export function setTabBarMetrics(metrics: TabBarMetrics): void {
  const { tabBarHeight, safeAreaBottom } = getTabBarMetrics();
  // Equal numbers keep the stored object, so repeated measurements don't set the state again.
  if (metrics.tabBarHeight === tabBarHeight && metrics.safeAreaBottom === safeAreaBottom) return;
  tabBarMetricsService.setState(metrics);
}
