import { isObject } from '@framework/guards/isObject';
import { showAlert } from '@platform/device/alert';
import { openUrl } from '@platform/device/openUrl';
import { useState } from 'react';
import { reportPress } from '../feedHandlers';
import { plausibleService } from '../services';
import type { EngagementAction, FeedType } from './contexts';
import { createBurstFilter } from './createBurstFilter';
import { getMailUrl } from './getMailUrl';

type OpenLink = (url: string) => void;

const openOrAlert = (url: string, problem: string): void =>
  void openUrl(url).catch((error) =>
    showAlert({ title: `${problem}: ${error}`, message: '', buttons: [{ label: 'OK' }] }),
  );

/** Returns the URL of a link. A video that is pressed like a link is passed as an object. */
function getUrl(link: unknown): string | undefined {
  const source = isObject(link) ? link.source : undefined;
  const url = isObject(source) ? source.src : link;
  return typeof url === 'string' ? url : undefined;
}

/** Reports a press in a post, and runs its action: a link, a phone number, or an email address. */
export function useActionHandler(
  feedType: FeedType,
  openLink?: OpenLink,
): (action: EngagementAction) => void {
  const [isNewPress] = useState(createBurstFilter);
  return (action) => {
    if (isNewPress()) follow(action, feedType, openLink);
  };
}

function follow(action: EngagementAction, feedType: FeedType, openLink?: OpenLink): void {
  const { componentId, contentType, id, name, tag, type, value } = action;
  if (!type || !value) return;
  reportPress(type, { title: name, id, tag, contentType }, value);
  if (openLink && (type === 'deep-link' || type === 'blog-url')) {
    const post = { postId: id, postTitle: name, componentTag: tag ?? '', feedType, componentId };
    plausibleService.trackDeepLinkEvent({ ...post, url: value });
    const url = getUrl(value);
    if (url) openLink(url);
  }
  if (type === 'phone') openOrAlert(`tel:${value}`, 'An error occurred');
  if (type === 'email') {
    openOrAlert(getMailUrl(action), `An error occurred when trying to send email to ${value}`);
  }
}
