// Imports run before anything below them, so what must come first is a module of its own.
import './installDatePatch';
import './quietWarnings';
import './splash';
// Holds a link that comes before the navigation is there to follow it.
import '@platform/links';
// Sees the shopper's first tap, too.
import '@platform/pressGuard';
import './launchApp';
// Listens to what the feed tells, and keeps who the shopper is to it.
import '@/screens/discover/feed-config/feed';
import './bringPortals';
import './registerApp';
