import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { InjectionToken, Injector } from '../Injector';

/** The functions by which a modal of a published page closes itself: with a result, or without one. */
export type ModalControls = { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };

/** Shows a component over the app, and returns the result that it is closed with. */
export type ShowModal = <P extends object>(
  Component: ComponentType<P & ModalControls>,
  props: P,
) => Promise<unknown>;

/** The app provides its own way to show modals under this token. */
export const SHOW_MODAL = new InjectionToken<ShowModal>('SHOW_MODAL');

export const useModals = (): { showModal?: ShowModal } => ({ showModal: Injector.getMany(SHOW_MODAL)[0] });

/** Puts a component on a backdrop that fills the screen. */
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
