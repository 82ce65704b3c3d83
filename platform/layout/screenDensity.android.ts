/** Returns the images unchanged, since React Native selects the right files on Android. */
export const selectImageDensity = <T extends object>(images: T): T => images;
