import { useScreenReader } from '@platform/device/screenReader';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Sets the screen's title for screen readers. Otherwise all products would be announced with the same title. */
export function useAnnouncedTitle(title: string | undefined): void {
  const isScreenReaderOn = useScreenReader();
  const navigation = useNavigation();
  useEffect(() => {
    if (isScreenReaderOn && title) navigation.setOptions({ title });
  }, [isScreenReaderOn, navigation, title]);
}
