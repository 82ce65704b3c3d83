import { createObservableValue } from '@/core/externalState/createExternalState';

/** `sequence` numbers the screens in the order of their first registration. */
type Controller = { sequence: number; visible: boolean };

/** Decides whether the tab bar is visible when several screens show and hide it. */
export type VisibilityController = {
  getCurrentVisibility: () => boolean;
  subscribe: (listener: () => void) => () => void;
  /** Gives a screen control of the tab bar from now on. */
  registerScrollController: (id: string, visible: boolean) => void;
  setControllerVisibility: (id: string, visible: boolean) => void;
  /** Removes a screen. Control returns to the latest remaining one. If none remains, the bar is visible. */
  unregisterScrollController: (id: string) => void;
};

export function createVisibilityRegistry(): VisibilityController {
  const controllers = new Map<string, Controller>();
  const { getState, setState, subscribe } = createObservableValue(true);
  let lastSequence = 0;
  let activeId: string | undefined;

  const activate = (id: string, controller: Controller) => {
    controllers.set(id, controller);
    activeId = id;
    setState(controller.visible);
  };

  return {
    getCurrentVisibility: getState,
    subscribe,
    registerScrollController: (id, visible) => {
      const controller = controllers.get(id);
      if (!controller) lastSequence += 1;
      activate(id, { sequence: controller?.sequence ?? lastSequence, visible });
    },
    setControllerVisibility: (id, visible) => {
      const controller = controllers.get(id);
      if (controller) activate(id, { ...controller, visible });
    },
    unregisterScrollController: (id) => {
      controllers.delete(id);
      if (id !== activeId) return;
      const [last] = [...controllers].sort(([, first], [, second]) => second.sequence - first.sequence);
      activeId = last?.[0];
      setState(last?.[1].visible ?? true);
    },
  };
}
