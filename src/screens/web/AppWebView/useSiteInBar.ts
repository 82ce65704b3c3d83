import { getHost } from '@framework/web-page/getHost';
import { getPageRights } from '@framework/web-page/pageRights';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type ScaledSize, useWindowDimensions } from 'react-native';
import { g } from '@/core/guards/g';

/** The width beside a bar's title, including the ellipsis. */
const BESIDE = 150;

/** Returns the maximum width of a letter in the bar's font. */
const getWidth = (letter = ''): number => (/[mw]/.test(letter) ? 16 : 11);

/**
 * Returns a site's host as a title. A long host is truncated at its start, since its end identifies the site's owner.
 */
export function toTitle(host: string, { fontScale, width }: ScaledSize): string {
  let room = (width - BESIDE) / fontScale;
  let start = host.length;
  while (start > 0 && room >= getWidth(host[start - 1])) {
    start -= 1;
    room -= getWidth(host[start]);
  }
  return start > 0 ? `…${host.slice(start)}` : host;
}

/** Whether a link has opened the page without a title. */
const isUntitled = g.object({ uri: g.string(), title: (title): title is '' | undefined => !title });

/**
 * Returns a function to call with the URL of each page. The screen's bar then shows the page's host, unless the app has
 * given the screen a title, and the page is the retailer's or still on the site that was opened.
 */
export function useSiteInBar(url: string): (page: string) => void {
  const navigation = useNavigation();
  const { params } = useRoute();
  const window = useWindowDimensions();
  const [page, setPage] = useState('');
  const host = getHost(page);
  const mayKeep = host === getHost(url) || getPageRights(page, true).title === 'given';
  const headerTitle = !page || (mayKeep && !isUntitled(params)) ? undefined : toTitle(host, window);
  useEffect(() => {
    if (headerTitle === undefined) return;
    navigation.setOptions({ headerTitle });
    return () => navigation.setOptions({ headerTitle: undefined });
  }, [headerTitle, navigation]);
  return setPage;
}
