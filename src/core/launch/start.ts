// Imports run before anything below them, so what must come first is a module of its own.
import './installDatePatch';
import './quietWarnings';
import './launchApp';
import './registerApp';
