import type { ComponentType } from 'react';
import type { ScreenTheme } from '@/theme/ThemeProvider';

/** The functions that a modal gets besides its caller's props. Each closes it and settles the caller's promise. */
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

export type Modals = {
  /** Shows a component, and resolves with its result; with nothing if the shopper closes it in another way. */
  showModal: ShowModal;
  dismissAllModals: () => void;
};

/** A component for `showModal`, with the theme of its screen: light by default. */
export type ModalComponent<P> = ComponentType<P> & { theme?: ScreenTheme };

/**
 * Marks a component as a modal for `showModal`, and checks that it accepts the controls. Its screen has the theme's
 * color, and keeps the component clear of the system's bars.
 */
export const makeModal = <P extends Partial<ModalControls<never>>>(
  Component: ComponentType<P>,
  theme?: ScreenTheme,
): ModalComponent<P> => Object.assign(Component, { theme });
