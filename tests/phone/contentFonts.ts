/** The registered fonts for the texts of posts. */
export const givenFonts: string[] = [];

export const ContentFonts = {
  has: async (name: string) => givenFonts.includes(name),
  register: async (name: string) => void givenFonts.push(name),
};
