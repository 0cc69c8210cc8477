/*
 * Runs check-in for one plan and holds its attendee list, the last result and a busy flag. A
 * scanned text passes a repeat filter and the ticket pattern in scan, then joins typed codes in
 * letIn. letIn takes one code at a time, reports by touch, sound and text, and reloads the list
 * after a success.
 */
import { useRef, useState } from 'react';
import { useLoad } from '@/core/cache/useLoad';
import { failureText } from '@/core/failureText';
import { sfx } from '@/ui/sound/sfx';
import { haptic } from '@/ui/touch/haptic';
import { usePoll } from '@/ui/usePoll';
import { Plans } from '../Plans';

const TICKET = /^quipzy:ticket:(\S+)$/;
/** A code stays in view longer than its check takes. */
const SAME_CODE_MS = 3000;
const LIST_MS = 10_000;

interface Result {
  ok: boolean;
  text: string;
}

/** Lets guests in: by a scanned text, a typed code, or from the list. */
export function useDoor(planId: string) {
  const list = useLoad(`attendees:${planId}`, () => Plans.attendees(planId));
  // Some book while they stand in the queue.
  usePoll(list.silent, LIST_MS);
  const [result, setResult] = useState<Result | null>(null);
  const [busy, setBusy] = useState(false);
  // A ref, because a second scan can arrive before the render that carries busy.
  const underWay = useRef(false);
  const seen = useRef({ text: '', at: 0 });

  const show = (ok: boolean, text: string) => {
    if (ok) haptic.tick();
    else haptic.error();
    sfx.play(ok ? 'correct' : 'wrong');
    setResult({ ok, text });
  };

  const letIn = async (code: string): Promise<boolean> => {
    if (underWay.current || !code) return false;
    underWay.current = true;
    setBusy(true);
    try {
      const { username } = await Plans.checkin(planId, code);
      show(true, `@${username} is in!`);
      void list.refresh();
      return true;
    } catch (error) {
      show(false, failureText(error, "That didn't work. Try again."));
      return false;
    } finally {
      underWay.current = false;
      setBusy(false);
    }
  };

  const scan = (text: string) => {
    const now = Date.now();
    const again = text === seen.current.text && now - seen.current.at < SAME_CODE_MS;
    // A repeat renews its time, so a code held in view stays quiet until 3 seconds pass without
    // it. A different code met during a check isn't noted, so it can still be read once the check
    // ends.
    if (again || !underWay.current) seen.current = { text, at: now };
    if (again || underWay.current) return;
    const ticket = TICKET.exec(text)?.[1];
    if (ticket) void letIn(ticket);
    else show(false, "That's not a Quipzy ticket.");
  };

  return { list, result, busy, letIn, scan };
}
