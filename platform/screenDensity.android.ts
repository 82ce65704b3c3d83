/** The toolkit picks the file that fits the screen. */
export const fitToScreen = <T extends object>(pictures: T): T => pictures;
