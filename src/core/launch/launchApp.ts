import { loadCMSFonts } from '@/state/launch/loadCMSFonts';
import { onLaunchApp } from '@/state/launch/onLaunchApp';
import { store } from '@/state/store';

async function launchApp(): Promise<void> {
  await loadCMSFonts();
  await onLaunchApp(store);
}

// The first screen doesn't wait for the launch, and nothing in the launch may stop it.
launchApp().catch(() => {});
