import { getHost } from '@framework/web-page/getHost';
import { getPageRights } from '@framework/web-page/pageRights';
import { useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { type ScaledSize, useWindowDimensions } from 'react-native';
import { g } from '@/core/guards/g';

/** The width of the header that isn't available to its title, including the ellipsis. */
const TITLE_MARGINS = 150;

/** Returns the maximum width of a letter in the header's font. */
const getLetterWidth = (letter = ''): number => (/[mw]/.test(letter) ? 16 : 11);

/**
 * Returns a site's host as a title. A long host is truncated at its start, since its end identifies the site's owner.
 */
export function toTitle(host: string, { fontScale, width }: ScaledSize): string {
  let availableWidth = (width - TITLE_MARGINS) / fontScale;
  let start = host.length;
  while (start > 0 && availableWidth >= getLetterWidth(host[start - 1])) {
    start -= 1;
    availableWidth -= getLetterWidth(host[start]);
  }
  return start > 0 ? `…${host.slice(start)}` : host;
}

/** Whether a link has opened the page without a title. */
const isUntitled = g.object({ uri: g.string(), title: (title): title is '' | undefined => !title });

/**
 * Returns a function to call with the URL of each page. The header then shows the page's host, unless the screen has
 * its own title, and the page is the retailer's or on the site that was opened first.
 */
export function useHostTitle(initialUrl: string): (pageUrl: string) => void {
  const navigation = useNavigation();
  const { params } = useRoute();
  const window = useWindowDimensions();
  const [pageUrl, setPageUrl] = useState('');
  const host = getHost(pageUrl);
  const canKeepTitle = host === getHost(initialUrl) || getPageRights(pageUrl, true).title === 'given';
  const headerTitle = !pageUrl || (canKeepTitle && !isUntitled(params)) ? undefined : toTitle(host, window);
  useEffect(() => {
    if (headerTitle === undefined) return;
    navigation.setOptions({ headerTitle });
    return () => navigation.setOptions({ headerTitle: undefined });
  }, [headerTitle, navigation]);
  return setPageUrl;
}
