/* The dashboard's two color schemes: the colors of its three groups, buttons, and links. */

export type GroupColors = { chip: string; progress: string };

const defaultScheme = {
  groups: [
    { chip: '#ffddf0', progress: '#ff40aa' },
    { chip: '#ffe9c7', progress: '#ffb33b' },
    { chip: '#dbf6dd', progress: '#4fc358' },
  ],
  button: '#006af4',
  link: '#006af4',
};

const quista: typeof defaultScheme = {
  groups: [
    { chip: '#dacfea', progress: '#7e56b6' },
    { chip: '#ffe9c7', progress: '#e1b400' },
    { chip: '#d44d3b40', progress: '#d44d3b' },
  ],
  button: '#1673af',
  link: '#004275',
};

export type ColorScheme = typeof defaultScheme;

export const getColorScheme = (styleType?: string): ColorScheme =>
  styleType === 'quista' ? quista : defaultScheme;

export const GREY = '#d9d9d9';
