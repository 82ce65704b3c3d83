/** Returns the images unchanged, since React Native selects the right files on Android. */
export const fitToScreen = <T extends object>(images: T): T => images;
