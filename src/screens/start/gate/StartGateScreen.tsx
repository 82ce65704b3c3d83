import { ThemeProvider } from '@/theme/ThemeProvider';
import { Start } from './Start';

/** The start gate, the first screen of a signed-out shopper. */
export const StartGateScreen = () => (
  <ThemeProvider themeName="dark">
    <Start />
  </ThemeProvider>
);
