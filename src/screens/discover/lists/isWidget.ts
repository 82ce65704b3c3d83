import type { FeedItem } from '@framework/engagement/containers/FeedContext';

/** Whether a post is one of the app's own widgets, which has to load first. */
export const isWidget = ({ private_type }: FeedItem): boolean => private_type === 'CreateContent';
