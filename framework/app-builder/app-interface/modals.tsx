import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { InjectionToken, Injector } from '../Injector';

/** Close a modal of a published page, with or without a result. */
export type ModalControls = { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };

/** Shows a component over the app. Resolves to the result with which it is closed. */
export type ShowModal = <P extends object>(
  Component: ComponentType<P & ModalControls>,
  props: P,
) => Promise<unknown>;

/** Under this token, the app provides its own way to show modals. */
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
