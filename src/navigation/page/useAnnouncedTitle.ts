import { useScreenReader } from '@platform/device/screenReader';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Sets the screen's title for screen readers after its content. Otherwise all products would have one title. */
export function useAnnouncedTitle(title: string | undefined): void {
  const isRead = useScreenReader();
  const navigation = useNavigation();
  useEffect(() => {
    if (isRead && title) navigation.setOptions({ title });
  }, [isRead, navigation, title]);
}
