import { useEffect, useEffectEvent, useState } from 'react';

/** The functions that pass pending input to the forms. */
const pendingFlushes = new Set<() => void>();

/**
 * Passes all pending input to the forms before a press is handled, since a press does not blur a field. Returns whether
 * any input was pending.
 */
export function flushDrafts(): boolean {
  const hasPending = pendingFlushes.size > 0;
  for (const flush of pendingFlushes) flush();
  return hasPending;
}

/** Debounces the input of a text field. Pending input is dropped if the field unmounts. */
export function useDraft(send: (text: string) => void, pauseMs?: number) {
  const [draft, setDraft] = useState<string>();
  const flush = () => {
    if (draft === undefined) return;
    send(draft);
    setDraft(undefined);
  };
  const flushLatest = useEffectEvent(flush);
  useEffect(() => {
    if (draft === undefined) return;
    const send = () => flushLatest();
    const timer = setTimeout(send, pauseMs);
    pendingFlushes.add(send);
    return () => {
      clearTimeout(timer);
      pendingFlushes.delete(send);
    };
  }, [draft, pauseMs]);
  return { draft, flush, setText: pauseMs ? setDraft : send };
}
