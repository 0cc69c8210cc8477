import { useNavigationContainerRef, usePreventRemove } from 'expo-router';
import { useCallback, useEffect, useRef, useState } from 'react';
import { activeRoom, discardSnapshot } from '@/games/saves/saveStore';
import { useLatest } from '@/motion/useLatest';
import { usePlayedNow } from '@/nav/gameOnScreen';
import { asksBeforeLeaving } from '@/nav/runningGames';
import { useNavFocused } from '@/ui/activity';
import { type ChoiceData, sheet, withdrawQuestion } from '@/ui/layers/sheetQueue';
import { useBackKey } from '@/ui/useBackKey';
import { createExitGuard, type ExitChoice, type ExitKind } from './exitGuard';
import { leaveScreen } from './leaveScreen';
import { useLeftForAnother, useRoomEnded } from './roomEnded';

interface ExitGuardOptions {
  title?: string;
  message?: string;
  /** Of the saved game that "Leave & start over" throws away. */
  saveKey?: string;
  /** When that game ends by the phone's clock: nobody is offered to keep it any longer. */
  savedUntil?: number;
  /** True while the sheet is open: games pause on it. */
  onAsk?: (asking: boolean) => void;
  onLeave?: (choice: ExitChoice) => void;
  /** The way out when nothing else was under way. */
  leave?: () => void;
}

type Navigation = Parameters<ReturnType<typeof useNavigationContainerRef>['dispatch']>[0];

const GOES_ON = 'You’ll leave this game for the next one.';

const ICONS = { continue: 'play', save: 'download', leave: 'close' } as const;

/**
 * Asks before a running game is left, whichever way is taken. What it returns asks to leave; it may be handed to a
 * button as it is, or be given that button's own way out.
 */
export function useGameExitGuard(kind: ExitKind, active: boolean, options: ExitGuardOptions = {}): (leave?: unknown) => void {
  const container = useNavigationContainerRef();
  const [leaving, setLeaving] = useState(false);
  const ended = useRoomEnded((room) => kind === 'room' && room.ended);
  const shown = useNavFocused();
  const elsewhere = useLeftForAnother(shown) && kind === 'room';
  const guarding = active && !leaving && !ended && !elsewhere;
  usePlayedNow(guarding);
  const latest = useLatest({ active: guarding, shown, options });
  /** Where the user was heading when they were asked. */
  const heading = useRef<(() => void) | null>(null);
  /** The same, when it leads on to something else, and not back. */
  const onward = useRef<(() => void) | null>(null);
  const question = useRef<ChoiceData>(null);
  const guard = useRef<{ kind: ExitKind; request: (own?: () => void) => Promise<boolean> }>(null);

  const go = useCallback(() => {
    const way = heading.current ?? latest.current.options.leave ?? leaveScreen;
    heading.current = null;
    way();
  }, [latest]);

  const request = useCallback(
    (own?: () => void) => {
      const { savedUntil = Infinity } = latest.current.options;
      const now = kind === 'saved' && Date.now() >= savedUntil ? 'fresh' : kind;
      if (guard.current?.kind !== now) {
        const { request: ask } = createExitGuard({
          kind: now,
          isActive: () => latest.current.active,
          ask(copy) {
            const asked = { ...copy, buttons: copy.buttons.map((button) => ({ ...button, icon: ICONS[button.id] })) };
            question.current = asked;
            return sheet.choose(asked);
          },
          pause: () => latest.current.options.onAsk?.(true),
          resume() {
            heading.current = null;
            onward.current = null;
            latest.current.options.onAsk?.(false);
          },
          clear() {
            const { saveKey } = latest.current.options;
            if (saveKey) discardSnapshot(saveKey);
          },
          onLeave: (choice) => latest.current.options.onLeave?.(choice),
          leave(way) {
            if (way) heading.current = way;
            // The screen lets go of its visitor with the next render.
            if (latest.current.active) setLeaving(true);
            else go();
          },
          copy() {
            const { title, message } = latest.current.options;
            // Under a chat or another page "the room" could be any.
            const below = kind === 'room' && !latest.current.shown ? activeRoom() : null;
            return {
              title: title ?? (below ? `Leave ${below.title}?` : undefined),
              // Friends who have moved on are no friends who continue here.
              message: message ?? (kind === 'room' && onward.current ? GOES_ON : undefined),
            };
          },
        });
        guard.current = { kind: now, request: ask };
      }
      return guard.current.request(own);
    },
    [kind, latest, go],
  );

  usePreventRemove(guarding, ({ data: { action } }) => {
    const way = () => container.dispatch(action as Navigation);
    heading.current = way;
    onward.current = action.type === 'REPLACE' ? way : null;
    void request();
  });
  useBackKey(guarding, () => void request());
  useEffect(() => {
    if (kind !== 'room' || !guarding) return;
    // Only once it has let go of its visitor may another game open; a game that ended meanwhile holds nobody.
    const ask = (answer: (leaves: boolean) => void) => {
      const way = () => answer(true);
      onward.current = way;
      void request(way).then((leaves) => leaves || answer(!latest.current.active));
    };
    return asksBeforeLeaving(() => new Promise(ask));
  }, [kind, guarding, request, latest]);
  useEffect(() => {
    if (guarding || !question.current) return;
    const way = onward.current;
    // The game has ended meanwhile. Whoever was on the way back sees its result, whoever had joined friends goes to them.
    if (withdrawQuestion(question.current)) way?.();
  }, [guarding]);
  useEffect(() => {
    if (leaving) go();
  }, [leaving, go]);

  return useCallback((leave?: unknown) => void request(typeof leave === 'function' ? (leave as () => void) : undefined), [request]);
}
