// Starts the app. The modules run in the order of these imports.
import './splash';
// Loaded early, so that it also observes the shopper's first tap.
import '@platform/controls/pressGuard';
import './launchApp';
// Subscribes to the feed's events, and stores the shopper's attributes for it.
import '@/screens/discover/feed-config/feed';
import './setUpPortals';
import './registerApp';
