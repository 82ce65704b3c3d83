import { InjectionToken, Injector } from '@framework/app-builder/Injector';
import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

/** Functions that close a modal, with or without a result. */
export type ModalControls = { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };

/** Shows a component in a modal, and resolves to the result of the modal. */
export type ShowModal = <P extends object>(
  Component: ComponentType<P & ModalControls>,
  props: P,
) => Promise<unknown>;

export const SHOW_MODAL = new InjectionToken<ShowModal>('SHOW_MODAL');

export const useModals = (): { showModal?: ShowModal } => ({ showModal: Injector.getMany(SHOW_MODAL)[0] });

/** Wraps a component in a full-screen backdrop. */
export const makeModal =
  <P extends object>(
    Component: ComponentType<P>,
    { backdropStyle }: { backdropStyle?: ViewStyle } = {},
  ): ComponentType<P> =>
  (props) => (
    <View style={[styles.backdrop, backdropStyle]}>
      <Component {...props} />
    </View>
  );

const styles = StyleSheet.create({ backdrop: { flex: 1 } });
