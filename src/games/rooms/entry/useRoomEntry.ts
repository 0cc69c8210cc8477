import { type Href, router } from 'expo-router';
import { useRef, useState } from 'react';
import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { roomCodeInput, roomCodeProblem } from '../roomCodes';
import { closedRoomNotice } from './closedRoomNotice';
import { withInvite } from './withInvite';

/**
 * Opens a room from its lobby: one's own, or that of a code. One thing at a time; `busy` says which. The room takes the
 * lobby's place, so that going back leads to where the lobby was opened.
 */
export function useRoomEntry(game: string, hrefOf: (code: string) => string = (code) => `/${game}/${code}`) {
  const [busy, setBusy] = useState<string | null>(null);
  const running = useRef(false);

  async function run(label: string, work: () => Promise<void>, sorry: string): Promise<void> {
    if (running.current) return;
    running.current = true;
    setBusy(label);
    try {
      await work();
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, sorry));
    }
    running.current = false;
    setBusy(null);
  }

  function enter(href: string): void {
    haptic.success();
    router.replace(href as Href);
  }

  return {
    busy,

    create: (make: () => Promise<{ code: string }>, label = 'create', invite = false): Promise<void> =>
      run(
        label,
        async () => {
          const href = hrefOf((await make()).code);
          enter(invite ? withInvite(href) : href);
        },
        'Could not create a room. Try again.',
      ),

    join: (text: string, beforeEnter?: (code: string) => Promise<unknown>): Promise<void> =>
      run(
        'join',
        async () => {
          const problem = roomCodeProblem(text);
          if (problem) {
            haptic.warn();
            toast.info(problem, '🔢');
            return;
          }
          const code = roomCodeInput(text);
          if (await closedRoomNotice(game, code)) return;
          await beforeEnter?.(code);
          enter(hrefOf(code));
        },
        'Could not join. Check the code and try again.',
      ),
  };
}
