import { getHost } from '@framework/web-page/getHost';
import { getPageRights } from '@framework/web-page/pageRights';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { Dimensions } from 'react-native';
import { g } from '@/core/guards/g';

/** The width beside a bar's title, with the sign for what is left out. */
const BESIDE = 150;

/** The width of a letter in the bar's font, at most. */
const getWidth = (letter = ''): number => (/[mw]/.test(letter) ? 16 : 11);

/** A site's host as a title. Too long a one loses its beginning, since its end tells whose site it is. */
export function toTitle(host: string): string {
  const { fontScale, width } = Dimensions.get('window');
  let room = (width - BESIDE) / fontScale;
  let start = host.length;
  while (start > 0 && room >= getWidth(host[start - 1])) {
    start -= 1;
    room -= getWidth(host[start]);
  }
  return start > 0 ? `…${host.slice(start)}` : host;
}

const isUntitled = g.object({ title: (title): title is '' => title === '' });

/**
 * Gives the function to call with the address of each page. It has the screen's bar show the host of another site's page,
 * unless the app has opened that site under a title.
 */
export function useSiteInBar(address: string): (page: string) => void {
  const navigation = useNavigation();
  const { params } = useRoute();
  const shown = useRef<string>(undefined);
  return (page) => {
    const host = getHost(page);
    const isTitled = host === getHost(address) && !isUntitled(params);
    const headerTitle = getPageRights(page, true).title === 'given' || isTitled ? undefined : toTitle(host);
    if (headerTitle === shown.current) return;
    shown.current = headerTitle;
    navigation.setOptions({ headerTitle });
  };
}
