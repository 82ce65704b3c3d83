import { showAlert } from '@platform/device/alert';
import { openUrl } from '@platform/device/openUrl';
import { useState } from 'react';
import { emit } from '../service/eventBus';
import type { EngagementAction, FeedType, LinkRequest } from './contexts';
import { createBurstFilter } from './createBurstFilter';
import { getMailUrl } from './getMailUrl';

type Handlers = {
  feedType: FeedType;
  handleDeepLink?: (request: LinkRequest) => void;
  handleModalOpen?: (request: LinkRequest) => void;
};

const openOrAlert = (url: string, problem: string): void =>
  void openUrl(url).catch((error) =>
    showAlert({ title: `${problem}: ${error}`, message: '', buttons: [{ label: 'OK' }] }),
  );

/** Reports a press in a post, and runs its action: a link, a modal, a phone number, or an email address. */
export function useActionHandler(handlers: Handlers): (action: EngagementAction) => void {
  const [isNewPress] = useState(createBurstFilter);
  return (action) => {
    if (isNewPress()) follow(action, handlers);
  };
}

function follow(action: EngagementAction, { feedType, handleDeepLink, handleModalOpen }: Handlers): void {
  const { componentId, contentType, id, name, position, postPosition, tag, type, value } = action;
  if (!type || !value) return;
  emit('viewLink', { title: name, id, type, value, tag, position, contentType, postPosition });
  const request = { postId: id, postTitle: name, componentTag: tag ?? '', feedType, tag, componentId };
  if (type === 'deep-link' || type === 'blog-url') handleDeepLink?.({ ...request, url: value });
  if (type === 'modal') handleModalOpen?.({ ...request, url: value, identifier: value });
  if (type === 'phone') openOrAlert(`tel:${value}`, 'An error occurred');
  if (type === 'email') {
    openOrAlert(getMailUrl(action), `An error occurred when trying to send email to ${value}`);
  }
}
