import type { ShowModal } from './modalTypes';

const DOUBLE_TAP_MS = 500;

/** A second tap still meets the screen below: it shows nothing again, and gets the first one's outcome. */
export function ignoreDoubleTaps(showModal: ShowModal): ShowModal {
  let latest: { Component: unknown; shownAt: number; outcome: Promise<never> } | undefined;
  return (Component, ...props) => {
    if (latest?.Component === Component && Date.now() - latest.shownAt < DOUBLE_TAP_MS) return latest.outcome;
    const outcome = showModal(Component, ...props);
    const shown = { Component, shownAt: Date.now(), outcome: outcome as Promise<never> };
    const forget = () => {
      if (latest === shown) latest = undefined;
    };
    latest = shown;
    outcome.then(forget, forget);
    return outcome;
  };
}
