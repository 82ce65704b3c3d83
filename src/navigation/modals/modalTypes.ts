import type { ComponentType } from 'react';
import type { ScreenTheme } from '@/theme/ThemeProvider';

/** The props that every modal gets. Both functions close the modal and settle the caller's promise. */
export type ModalControls<T = unknown> = {
  resolve: (value?: T) => void;
  reject: (reason?: unknown) => void;
};

type CallerProps<P> = Omit<P, keyof ModalControls>;
type Result<P> = P extends { resolve: (value?: infer T) => void } ? T : unknown;

export type ShowModal = <P extends object>(
  Component: ComponentType<P>,
  ...props: Partial<P> extends CallerProps<P> ? [props?: CallerProps<P>] : [props: CallerProps<P>]
) => Promise<Result<P> | undefined>;

/** A component for `showModal`, with the theme of its screen: light by default. */
export type ModalComponent<P> = ComponentType<P> & { theme?: ScreenTheme };

/**
 * Marks a component as a modal for `showModal`, and checks that it accepts the controls. Its screen has the theme's
 * background, and handles the safe area.
 */
export const makeModal = <P extends Partial<ModalControls<never>>>(
  Component: ComponentType<P>,
  theme?: ScreenTheme,
): ModalComponent<P> => Object.assign(Component, { theme });
