import { ValueView } from '@framework/env/devMenu/kit';
import { MASK } from '@framework/env/devMenu/mask';
import { getAllKeys, multiGet, multiRemove } from '@platform/storage/storage';
import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';

async function readEntries() {
  const entries = await multiGet(await getAllKeys());
  // The attestation token could be used by anybody who sees it.
  return entries.map(([key, value]) => [key, key === AsyncStorageKeys.AppCheckToken ? MASK : value]);
}

export default function AsyncStorageInspector() {
  const [content, setContent] = useState<unknown>('Loading...');
  // If loading fails, the previous entries stay visible.
  const load = () => readEntries().then(setContent).catch(logError);
  const clear = async () => {
    await multiRemove(await getAllKeys());
    await load();
  };
  // biome-ignore lint/correctness/useExhaustiveDependencies: loads once, when the screen opens.
  useEffect(() => void load(), []);
  return (
    <ValueView
      content={content}
      actions={[{ label: 'Clear AsyncStorage', onPress: () => void clear().catch(logError) }]}
    />
  );
}
