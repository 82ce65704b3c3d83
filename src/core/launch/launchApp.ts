import { logError } from '@/core/logging/console';
import { getScreen } from '@/navigation/screens';
import { loadCMSFonts } from '@/state/launch/loadCMSFonts';
import { onLaunchApp } from '@/state/launch/onLaunchApp';
import { store } from '@/state/store';

async function launchApp(): Promise<void> {
  await loadCMSFonts();
  await onLaunchApp(store);
}

// The first screen doesn't wait for the launch, and nothing in the launch may stop it.
launchApp().catch(() => {});

// What a guest sees first comes in meanwhile.
getScreen('StartGate').prefetch().catch(logError);
