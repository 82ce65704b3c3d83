/** The registered fonts for the text of posts. */
export const registeredFonts: string[] = [];

export const ContentFonts = {
  has: async (name: string) => registeredFonts.includes(name),
  register: async (name: string) => void registeredFonts.push(name),
};
