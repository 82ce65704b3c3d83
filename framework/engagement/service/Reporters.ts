import { type FeedEvents, type Subscription, subscribe } from './eventBus';
import type { HandleError } from './TarvikError';

/** The data that the app's analytics receive about a press in the feed. */
export type FeedAnalyticsRecord = {
  postID?: string;
  title?: string;
  /** "story", "dismiss-banner", or the type of the action. */
  action: string;
  url?: unknown;
  eventID?: string;
  postPosition?: number;
  bannerID?: string;
};

type Forward = (record: FeedAnalyticsRecord) => void;

/** Reports presses and errors in the feed to the app. A component's own handlers replace the previous ones. */
export class Reporters {
  reportError: HandleError;
  handleFeedAnalytics: Forward;
  handleStoryAnalytics: Forward;
  /** The last press that opened a story, until the story is visible. */
  #lastStoryPress: FeedEvents['viewStory'] = {};

  constructor(reportError: HandleError, forward: Forward) {
    this.reportError = reportError;
    this.handleFeedAnalytics = forward;
    this.handleStoryAnalytics = forward;
  }

  /** Replaces the handlers of all feeds, or of all stories, from now on. */
  replaceHandlers(
    kind: 'feed' | 'story',
    forward?: Forward,
    reportError: HandleError = this.reportError,
  ): void {
    this.reportError = reportError;
    if (kind === 'feed') this.handleFeedAnalytics = forward ?? this.handleFeedAnalytics;
    else this.handleStoryAnalytics = forward ?? this.handleStoryAnalytics;
  }

  /** Feeds and stories have separate handlers; presses elsewhere are not tracked. */
  #forward(contentType: string | undefined, record: FeedAnalyticsRecord): void {
    if (contentType === 'feed') this.handleFeedAnalytics(record);
    if (contentType === 'story') this.handleStoryAnalytics(record);
  }

  readonly #handleViewLink = (event: FeedEvents['viewLink']): void => {
    const { contentType, id, postPosition, tag, title, type = 'deep-link', value } = event;
    this.#forward(contentType, { postID: id, title, action: type, url: value, eventID: tag, postPosition });
  };

  readonly #handleViewStory = (event: FeedEvents['viewStory']): void => {
    this.#lastStoryPress = event;
  };

  /** Call this once a story is visible, even if it was opened by a link. */
  trackStoryView(postID?: string, title?: string): void {
    const { postPosition, tag } = this.#lastStoryPress.id === postID ? this.#lastStoryPress : {};
    this.#lastStoryPress = {};
    this.handleStoryAnalytics({ postID, title, action: 'story', eventID: tag, postPosition });
  }

  readonly #handleDismissBanner = (event: FeedEvents['dismissBanner']): void => {
    const { bannerId, contentType, id, tag, title, value } = event;
    const action = 'dismiss-banner';
    this.#forward(contentType, { postID: id, title, action, url: value, eventID: tag, bannerID: bannerId });
  };

  listen = (): Subscription[] => [
    subscribe('dismissBanner', this.#handleDismissBanner),
    subscribe('viewLink', this.#handleViewLink),
    subscribe('viewStory', this.#handleViewStory),
  ];
}
