/** Gives the content as the app wants it shown, possibly after a while. */
export type TransformContent<T> = (content: readonly T[]) => readonly T[] | Promise<readonly T[]>;

/** Content that the app fails to transform is shown as it came. */
export async function applyTransform<T>(
  content: readonly T[],
  transform: TransformContent<T> | undefined,
): Promise<readonly T[]> {
  try {
    return transform ? await transform(content) : content;
  } catch (error) {
    console.error("A feed's 'transformContent' failed; its content is shown as it came.", error);
    return content;
  }
}
