type Size = { height?: number; width?: number };

/** Returns an image of a shirt for previews and tests, which needs no server. */
export const sampleImage = (background = '#d7dfe0', { height = 400, width = 300 }: Size = {}) => ({
  height,
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="-2 -2 28 28">
      <rect x="-99" y="-99" width="300" height="300" fill="${background}"/>
      <path d="M8 3c1 2 7 2 8 0l6 3-2 6-3-1v11H7V11l-3 1-2-6z" fill="#fff" stroke="#0003" stroke-width=".3"/>
    </svg>`,
  )}`,
  width,
});
