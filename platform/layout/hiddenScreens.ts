import { enableScreens } from 'react-native-screens';

/** Removes the screens of hidden tabs from the page. Otherwise a browser would only cover them. */
enableScreens();
