import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';

/** Waits until the responses that have arrived are rendered. */
export const waitForResponses = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

/** Goes offline and online again, and waits for the effects. */
export function reconnect(): Promise<void> {
  for (const isOnline of [false, true]) act(() => onlineManager.setOnline(isOnline));
  return waitForResponses();
}

/** Returns the visible strings. */
export const getVisibleTexts = () => screen.queryAllByText(/./).map(({ props }) => props.children);
