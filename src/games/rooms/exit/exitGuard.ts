import type { ChoiceButton } from '@/ui/layers/sheetQueue';

/** What leaving does: a room goes on, a saved game waits, a fresh one is lost. */
export type ExitKind = 'room' | 'saved' | 'fresh';
export type ExitChoice = 'continue' | 'save' | 'leave';
export type ExitButton = ChoiceButton<ExitChoice> & { a11y: string };

export interface ExitCopy {
  title: string;
  message: string;
  buttons: readonly ExitButton[];
}

const CONTINUE: ExitButton = { id: 'continue', label: 'Continue game', tone: 'primary', a11y: 'Continue game' };
const SAVE: ExitButton = { id: 'save', label: 'Save & leave', tone: 'ghost', a11y: 'Save and leave. Continue later from Home or Play' };
const LEAVE: ExitButton = { id: 'leave', label: 'Leave & start over', tone: 'danger', a11y: 'Leave and start over next time' };
const STAY: ExitButton = { id: 'continue', label: 'Stay', tone: 'primary', a11y: 'Stay in the room' };
const LEAVE_ROOM: ExitButton = { id: 'leave', label: 'Leave room', tone: 'danger', a11y: 'Leave the room' };

const COPY: Record<ExitKind, ExitCopy> = {
  room: { title: 'Leave the room?', message: 'Your friends will continue without you.', buttons: [STAY, LEAVE_ROOM] },
  saved: { title: 'Leave this game?', message: 'Save it for later, or start fresh next time.', buttons: [CONTINUE, SAVE, LEAVE] },
  fresh: { title: 'Leave this game?', message: 'This round won’t be kept.', buttons: [CONTINUE, LEAVE] },
};

type Words = { title?: string; message?: string };

export function exitCopy(kind: ExitKind, words: Words = {}): ExitCopy {
  const copy = COPY[kind];
  return { ...copy, title: words.title ?? copy.title, message: words.message ?? copy.message };
}

/** Whether the screen is left, and whether what was saved goes too. */
export const exitOutcome = (kind: ExitKind, choice: unknown): { leave: boolean; clear: boolean } => ({
  leave: choice === 'save' || choice === 'leave',
  clear: choice === 'leave' && kind !== 'room',
});

export const exitDecision = (active: boolean): 'ask' | 'leave' => (active ? 'ask' : 'leave');

export interface ExitGuardConfig {
  kind: ExitKind;
  isActive: () => boolean;
  /** The pressed button's id; anything else means that nothing was chosen. */
  ask: (copy: ExitCopy) => Promise<unknown>;
  pause?: () => void;
  resume?: () => void;
  clear?: () => void;
  onLeave?: (choice: ExitChoice) => void;
  /** `own` is the way out of the button that asked, if it has one. */
  leave: (own?: () => void) => void;
  copy?: () => Words | undefined;
}

/** Asks before a running game is left, and only once at a time. */
export function createExitGuard({ kind, isActive, ask, pause, resume, clear, onLeave, leave, copy }: ExitGuardConfig) {
  let asking = false;
  return {
    isAsking: () => asking,
    /** Whether the screen is being left. */
    async request(own?: () => void): Promise<boolean> {
      if (asking) return false;
      if (exitDecision(isActive()) === 'leave') {
        if (own) own();
        else leave();
        return true;
      }
      asking = true;
      pause?.();
      const choice = await ask(exitCopy(kind, copy?.())).catch(() => null);
      asking = false;
      const outcome = exitOutcome(kind, choice);
      if (!outcome.leave) {
        resume?.();
        return false;
      }
      if (outcome.clear) clear?.();
      onLeave?.(choice as ExitChoice);
      leave(own);
      return true;
    },
  };
}
