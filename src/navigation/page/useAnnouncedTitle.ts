import { useScreenReader } from '@platform/device/screenReader';
import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

/** Names the screen after what it shows, for a screen reader. Otherwise all products would have one name. */
export function useAnnouncedTitle(title: string | undefined): void {
  const isRead = useScreenReader();
  const navigation = useNavigation();
  useEffect(() => {
    if (isRead && title) navigation.setOptions({ title });
  }, [isRead, navigation, title]);
}
