import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** The system's last answer, so that whatever is drawn later has it from the start. */
let wasOn = false;

/** Whether a screen reader is on. */
export function useScreenReader(): boolean {
  const [isOn, setOn] = useState(wasOn);
  useEffect(() => {
    const note = (isNow: boolean) => {
      wasOn = isNow;
      setOn(isNow);
    };
    AccessibilityInfo.isScreenReaderEnabled().then(note, console.warn);
    const listener = AccessibilityInfo.addEventListener('screenReaderChanged', note);
    return () => listener.remove();
  }, []);
  return isOn;
}
