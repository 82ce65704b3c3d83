import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useId, useRef, useState } from 'react';
import { useBottomTabVisibilityController } from '@/navigation/tabBar/BottomTabVisibilityProvider';

type Options = {
  /** Hides the bar as soon as the screen opens. */
  hideOnFocus?: boolean;
  onFocusVisibilityChange: (visible: boolean) => void;
  onBlur?: () => void;
};

/** Lets a screen show and hide the tab bar while it is the visible one. */
export function useFocusedBottomTabVisibilityController({ hideOnFocus = false, ...callbacks }: Options) {
  const id = `bottom-tab-scroll-${useId()}`;
  const registry = useBottomTabVisibilityController();
  const getVisibility = () => !hideOnFocus && registry.getCurrentVisibility();
  const [initialRenderVisible] = useState(getVisibility);

  const latest = useRef({ ...callbacks, getVisibility });
  useEffect(() => {
    latest.current = { ...callbacks, getVisibility };
  });
  useFocusEffect(
    useCallback(() => {
      const visible = latest.current.getVisibility();
      registry.registerScrollController(id, visible);
      latest.current.onFocusVisibilityChange(visible);
      return () => {
        latest.current.onBlur?.();
        registry.unregisterScrollController(id);
      };
    }, [id, registry]),
  );
  return {
    initialRenderVisible,
    setVisibility: (visible: boolean) => registry.setControllerVisibility(id, visible),
  };
}
