import { ThemeProvider } from '@/theme/ThemeProvider';
import { Start } from './Start';

/** What a signed-out shopper meets first. */
export const StartGateScreen = () => (
  <ThemeProvider themeName="dark">
    <Start />
  </ThemeProvider>
);
