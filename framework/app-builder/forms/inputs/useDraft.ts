import { useEffect, useEffectEvent, useState } from 'react';

/** The functions that deliver pending texts to their forms. */
const pending = new Set<() => void>();

/**
 * Delivers all pending texts to their forms before a press is handled, since a press does not blur a field. Returns
 * whether there were any.
 */
export function deliverDrafts(): boolean {
  const hasPending = pending.size > 0;
  for (const deliver of pending) deliver();
  return hasPending;
}

/** Delays a typed text until the shopper pauses. The text is dropped if its field unmounts before that. */
export function useDraft(send: (text: string) => void, pauseMs?: number) {
  const [draft, setDraft] = useState<string>();
  const deliver = () => {
    if (draft === undefined) return;
    send(draft);
    setDraft(undefined);
  };
  const deliverLater = useEffectEvent(deliver);
  useEffect(() => {
    if (draft === undefined) return;
    const send = () => deliverLater();
    const timer = setTimeout(send, pauseMs);
    pending.add(send);
    return () => {
      clearTimeout(timer);
      pending.delete(send);
    };
  }, [draft, pauseMs]);
  return { draft, deliver, write: pauseMs ? setDraft : send };
}
