import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useId, useRef, useState } from 'react';
import { useBottomTabVisibilityController } from '@/navigation/tabBar/BottomTabVisibilityProvider';

type Options = {
  /** Hides the bar as soon as the screen opens. */
  hideOnFocus?: boolean;
  onBlur?: () => void;
};

/** Lets a screen show and hide the tab bar while it is visible. */
export function useFocusedBottomTabVisibilityController({ hideOnFocus = false, onBlur }: Options) {
  const id = `bottom-tab-scroll-${useId()}`;
  const registry = useBottomTabVisibilityController();
  const getVisibility = () => !hideOnFocus && registry.getCurrentVisibility();
  const [isVisible, setVisible] = useState(getVisibility);

  const latest = useRef({ getVisibility, onBlur });
  useEffect(() => {
    latest.current = { getVisibility, onBlur };
  });
  useFocusEffect(
    useCallback(() => {
      const visible = latest.current.getVisibility();
      registry.registerScrollController(id, visible);
      setVisible(visible);
      return () => {
        latest.current.onBlur?.();
        registry.unregisterScrollController(id);
      };
    }, [id, registry]),
  );
  return {
    isVisible,
    setVisibility: (visible: boolean) => {
      setVisible(visible);
      registry.setControllerVisibility(id, visible);
    },
  };
}
