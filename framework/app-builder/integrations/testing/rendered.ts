import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';

/** Waits until the responses that have arrived are rendered. */
export const waitForResponses = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

/** Has the connection go and come back, and waits for what that brings. */
export function reconnect(): Promise<void> {
  for (const isOnline of [false, true]) onlineManager.setOnline(isOnline);
  return waitForResponses();
}

/** The texts on show. */
export const getLines = () => screen.queryAllByText(/./).map(({ props }) => props.children);
