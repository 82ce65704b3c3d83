import type { ComponentType } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { InjectionToken, Injector } from '../Injector';

/** What a modal is given to close itself. */
export type ModalControls = { resolve: (value?: unknown) => void; reject: (reason?: unknown) => void };

/** Shows a component over the app, and gives what it resolves with. */
export type ShowModal = <P extends object>(
  Component: ComponentType<P & ModalControls>,
  props: P,
) => Promise<unknown>;

/** The app's way to do it. */
export const SHOW_MODAL = new InjectionToken<ShowModal>('SHOW_MODAL');

export const useModals = (): { showModal?: ShowModal } => ({ showModal: Injector.getMany(SHOW_MODAL)[0] });

/** The same component over a backdrop. */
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
