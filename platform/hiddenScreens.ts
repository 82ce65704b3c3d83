import { enableScreens } from 'react-native-screens';

/** Takes the screens of the tabs that are not on show out of the page; by itself a browser only covers them. */
enableScreens();
