/** The fonts that the phone has been given for the texts of posts. */
export const givenFonts: string[] = [];

export const ContentFonts = { register: async (name: string) => void givenFonts.push(name) };
