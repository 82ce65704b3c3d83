import { onlineManager } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';

/** Waits until the answers that have arrived are drawn. */
export const answered = () => act(() => new Promise<void>((resolve) => setTimeout(resolve)));

/** Has the connection go and come back, and waits for what that brings. */
export function reconnect(): Promise<void> {
  for (const isOnline of [false, true]) onlineManager.setOnline(isOnline);
  return answered();
}

/** The texts on show. */
export const getLines = () => screen.queryAllByText(/./).map(({ props }) => props.children);
