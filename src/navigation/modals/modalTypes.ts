import type { ComponentType } from 'react';

/** What a modal receives besides its caller's properties: either one closes it and settles the caller's promise. */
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
  /** Shows a component and gives what it resolves with; nothing when the shopper closes it by other means. */
  showModal: ShowModal;
  dismissAllModals: () => void;
};

/** Marks a component as one that is shown through `showModal`. */
export const makeModal = <P extends Partial<ModalControls<never>>>(Component: ComponentType<P>) => Component;
