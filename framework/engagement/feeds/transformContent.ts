/** The app's function that changes content before it is shown. */
export type TransformContent<T> = (content: readonly T[]) => readonly T[] | Promise<readonly T[]>;

/** Applies the app's `transform`. If that fails, the content is shown as it came. */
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
