/** Hills in the evening: a sample background for text. */
export const scenery = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="600" height="800" viewBox="0 0 60 80" preserveAspectRatio="xMidYMid slice">
      <rect width="60" height="80" fill="#c98d6b"/>
      <circle cx="42" cy="26" r="6" fill="#f3dcc0"/>
      <path d="M0 42C14 30 26 40 36 37S54 30 60 36V80H0z" fill="#7c5f5a"/>
      <path d="M0 56C18 44 32 58 60 48V80H0z" fill="#3f3d45"/>
    </svg>`,
  )}`,
};
