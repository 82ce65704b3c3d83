/** The app path in a web link's "target" parameter, which arrives encoded up to three times over. */
export function extractTarget(value?: string): string | undefined {
  if (!value) return undefined;
  let target = value;
  try {
    target = decodeURIComponent(target);
    target = decodeURIComponent(target);
  } catch {
    // Encoded fewer times: what could be read so far is the path.
  }
  return target.replace(/^\//, '');
}
