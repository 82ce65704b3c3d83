import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/**
 * The font faces of the brand logos with their files. They are open fonts from the project's packages or from Debian.
 */
const faces = {
  avant: ['fonts-urw-base35', 'URWGothic-Demi.otf'],
  avantBook: ['fonts-urw-base35', 'URWGothic-Book.otf'],
  bebas: ['fonts-bebas-neue', 'BebasNeue-Bold.otf'],
  bookman: ['fonts-urw-base35', 'URWBookman-DemiItalic.otf'],
  century: ['fonts-urw-base35', 'C059-Italic.otf'],
  comfortaa: ['fonts-comfortaa', 'Comfortaa-Bold.ttf'],
  courier: ['fonts-urw-base35', 'NimbusMonoPS-Bold.otf'],
  dancing: ['fonts-dancingscript', 'DancingScript-Bold.otf'],
  didot: ['fonts-gfs-didot', 'GFSDidot.otf'],
  didotBold: ['fonts-gfs-didot', 'GFSDidotBold.otf'],
  didotItalic: ['fonts-gfs-didot', 'GFSDidotItalic.otf'],
  goudy: ['fonts-goudybookletter', 'GoudyBookletter1911.otf'],
  inter: ['fonts-inter', 'InterDisplay-ExtraBold.otf'],
  interItalic: ['fonts-inter', 'InterDisplay-BlackItalic.otf'],
  interLight: ['fonts-inter', 'InterDisplay-Light.otf'],
  jetbrains: ['fonts-jetbrains-mono', 'JetBrainsMono-ExtraBold.ttf'],
  kaushan: ['fonts-kaushanscript', 'KaushanScript-Regular.otf'],
  lato: ['fonts-lato', 'Lato-Light.ttf'],
  league: ['fonts-league-spartan', 'LeagueSpartan-ExtraBold.otf'],
  lobster: ['fonts-lobstertwo', 'LobsterTwo-Italic.otf'],
  narrow: ['fonts-urw-base35', 'NimbusSansNarrow-Bold.otf'],
  slab: ['fonts-roboto-slab', 'RobotoSlab-Bold.otf'],
  figtree: ['figtree', 'Figtree_600SemiBold.ttf'],
  gelasio: ['gelasio', 'Gelasio_500Medium_Italic.ttf'],
  workSans: ['work-sans', 'WorkSans_800ExtraBold.ttf'],
} as const;

export type Face = keyof typeof faces;

const CACHE = '.cache/brand-faces';

/** Finds a file. Links are skipped if their target exists only after an installation. */
const findFile = (folder: string, file: string) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .map((name) => path.join(folder, name))
    .find((name) => path.basename(name) === file && existsSync(name));

/** Unpacks a Debian package without installing it, since new fonts would change what the browser renders elsewhere. */
function openPackage(name: string): string {
  const folder = path.resolve(CACHE, name);
  if (!existsSync(folder)) {
    mkdirSync(folder, { recursive: true });
    execFileSync('apt-get', ['download', name], { cwd: folder, stdio: 'ignore' });
    const [archive = ''] = readdirSync(folder);
    execFileSync('dpkg-deb', ['-x', archive, '.'], { cwd: folder });
  }
  return folder;
}

/** Returns a style sheet with all faces under their own names. */
export const createFontFaceCss = (): string =>
  Object.entries(faces)
    .map(([face, [source, file]]) => {
      const folder = source.startsWith('fonts-')
        ? openPackage(source)
        : `node_modules/@expo-google-fonts/${source}`;
      const fontFile = findFile(folder, file);
      if (!fontFile) throw new Error(`${source} has no ${file}`);
      const data = readFileSync(fontFile).toString('base64');
      return `@font-face{font-family:${face};src:url(data:font/otf;base64,${data})}`;
    })
    .join('');
