type Controller = { order: number; visible: boolean };

/** Decides whether the tab bar is visible when several screens show and hide it. */
export type VisibilityController = {
  /** The latest decision, even if it is not drawn yet. */
  getCurrentVisibility: () => boolean;
  /** Lets this screen decide from now on. */
  registerScrollController: (id: string, visible: boolean) => void;
  setControllerVisibility: (id: string, visible: boolean) => void;
  /** Removes a screen. The one that registered last among the others decides then; without any, the bar is shown. */
  unregisterScrollController: (id: string) => void;
};

export function createVisibilityRegistry(draw: (visible: boolean) => void): VisibilityController {
  const controllers = new Map<string, Controller>();
  let current = true;
  let lastOrder = 0;
  let activeId: string | undefined;

  const setVisibility = (visible: boolean) => {
    if (visible === current) return;
    current = visible;
    draw(visible);
  };
  const activate = (id: string, controller: Controller) => {
    controllers.set(id, controller);
    activeId = id;
    setVisibility(controller.visible);
  };

  return {
    getCurrentVisibility: () => current,
    registerScrollController: (id, visible) => {
      const known = controllers.get(id);
      if (!known) lastOrder += 1;
      activate(id, { order: known?.order ?? lastOrder, visible });
    },
    setControllerVisibility: (id, visible) => {
      const known = controllers.get(id);
      if (known) activate(id, { ...known, visible });
    },
    unregisterScrollController: (id) => {
      controllers.delete(id);
      if (id !== activeId) return;
      const [last] = [...controllers].sort(([, first], [, second]) => second.order - first.order);
      activeId = last?.[0];
      setVisibility(last?.[1].visible ?? true);
    },
  };
}
