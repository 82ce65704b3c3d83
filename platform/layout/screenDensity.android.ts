/** Gives the pictures as they are, since the toolkit chooses the right files on Android. */
export const fitToScreen = <T extends object>(pictures: T): T => pictures;
