import { useEffect, useEffectEvent, useState } from 'react';

/** For each typed text that still waits for a pause, the function that sends it to its form. */
const waiting = new Set<() => void>();

/**
 * Sends all typed texts to their forms before a press acts, since a press does not take the focus from a field. Tells
 * whether any text was waiting.
 */
export function deliverDrafts(): boolean {
  const isLate = waiting.size > 0;
  for (const deliver of waiting) deliver();
  return isLate;
}

/** Holds a typed text back until the shopper pauses. The text is dropped if its field is removed before that. */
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
    waiting.add(send);
    return () => {
      clearTimeout(timer);
      waiting.delete(send);
    };
  }, [draft, pauseMs]);
  return { draft, deliver, write: pauseMs ? setDraft : send };
}
