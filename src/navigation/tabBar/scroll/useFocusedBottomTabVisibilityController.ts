import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useId, useRef, useState } from 'react';
import { useBottomTabVisibilityController } from '@/navigation/tabBar/BottomTabVisibilityProvider';

type Options = {
  /** The bar is out of the way as soon as the screen is opened. */
  hideOnFocus?: boolean;
  onFocusVisibilityChange: (visible: boolean) => void;
  onBlur?: () => void;
};

/** Lets a screen decide about the tab bar as long as it is in front. */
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
