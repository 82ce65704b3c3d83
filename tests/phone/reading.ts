/** The view after which a screen reader comes to another one, by their ids. */
export const readAfter = new Map<number, number>();

export const ReadingOrder = {
  async readAfter(view: number, other: number) {
    readAfter.set(view, other);
  },
};
