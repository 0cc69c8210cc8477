import { failureText } from '@/core/failureText';
import { toast } from '@/ui/layers/toastStore';
import { haptic } from '@/ui/touch/haptic';
import { useAlone } from '@/ui/useAlone';
import { roomCodeInput, roomCodeProblem } from '../roomCodes';
import { closedRoomNotice } from './closedRoomNotice';
import { roomEntrance } from './roomEntrance';
import { withInvite } from './withInvite';

/**
 * Opens a room from its lobby: one's own, or that of a code. One thing at a time; `busy` says which. Unless it is pushed,
 * the room takes the lobby's place, so that going back leads to where the lobby was opened.
 */
export function useRoomEntry(game: string, hrefOf: (code: string) => string = (code) => `/${game}/${code}`, way?: 'push') {
  const { busy, alone } = useAlone<string>();

  /** False when it came to nothing. */
  async function run(label: string, work: (enter: (href: string) => Promise<boolean>) => Promise<boolean>, sorry: string): Promise<boolean> {
    let done = true;
    await alone(async () => {
      done = await work(roomEntrance(way)).catch((error: unknown) => {
        haptic.error();
        toast.err(failureText(error, sorry));
        return false;
      });
    }, label);
    return done;
  }

  return {
    busy: busy || null,

    create: (make: () => Promise<{ code: string }>, label = 'create', invite = false): Promise<boolean> =>
      run(
        label,
        async (enter) => {
          const href = hrefOf((await make()).code);
          await enter(invite ? withInvite(href) : href);
          return true;
        },
        'Could not create a room. Try again.',
      ),

    join: (text: string, beforeEnter?: (code: string) => Promise<unknown>): Promise<boolean> =>
      run(
        'join',
        async (enter) => {
          const problem = roomCodeProblem(text);
          if (problem) {
            haptic.warn();
            toast.info(problem, '🔢');
            return false;
          }
          const code = roomCodeInput(text);
          if (await closedRoomNotice(game, code)) return true;
          await beforeEnter?.(code);
          await enter(hrefOf(code));
          return true;
        },
        'Could not join. Check the code and try again.',
      ),
  };
}
