/** Returns the images as they are, since the toolkit chooses the right files on Android. */
export const fitToScreen = <T extends object>(images: T): T => images;
