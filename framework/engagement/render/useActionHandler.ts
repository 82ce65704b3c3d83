import { isObject } from '@framework/guards/isObject';
import { showAlert } from '@platform/device/alert';
import { openUrl } from '@platform/device/openUrl';
import { useState } from 'react';
import { feedHandlers } from '../feedHandlers';
import { plausibleService } from '../service/PlausibleService';
import type { EngagementAction, FeedType } from './contexts';

type OpenLink = (url: string) => void;

/** Returns the handler that reports and runs the actions of a feed or story: links, phone numbers, and emails. */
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
  if (type === 'deep-link' && (contentType === 'feed' || contentType === 'story')) {
    feedHandlers.reportLink({ id, name, tag }, value);
  }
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

/** Returns the URL of a link. A video that is pressed like a link is passed as an object. */
function getUrl(link: unknown): string | undefined {
  const source = isObject(link) ? link.source : undefined;
  const url = isObject(source) ? source.src : link;
  return typeof url === 'string' ? url : undefined;
}

const openOrAlert = (url: string, problem: string): void =>
  void openUrl(url).catch((error) =>
    showAlert({ title: `${problem}: ${error}`, message: '', buttons: [{ label: 'OK' }] }),
  );

/** Escapes a text for a URL. Escape sequences written by editors are preserved. */
const escapeText = (text: string) => encodeURIComponent(text).replace(/%25(?=[\da-f]{2})/gi, '%');

function getMailUrl({ body, subject, value }: EngagementAction): string {
  const fields = Object.entries({ subject, body }).flatMap(([name, text]) =>
    text ? `${name}=${escapeText(text)}` : [],
  );
  return [`mailto:${value}`, fields.join('&')].filter(Boolean).join('?');
}

/** Presses in quicker succession than this count as one. */
const BURST_MS = 300;

/** Creates a function to call on each press. It returns false if the press only repeats the previous one. */
export function createBurstFilter(): () => boolean {
  let lastPress = Number.NEGATIVE_INFINITY;
  return () => {
    const now = performance.now();
    const isNew = now - lastPress >= BURST_MS;
    lastPress = now;
    return isNew;
  };
}
