/*
 * Drives the writing of a single deck for a React screen and holds what that screen shows. write
 * drops the job in hand, resets the view and opens a stream; progress is folded into the view, and
 * a finished deck goes to onReady after a short winning screen. A 404 from the stream switches to
 * one plain request with the same ending. running holds whatever undoes the current step, so stop
 * and unmounting need not know which step that is.
 */
import { useEffect, useRef, useState } from 'react';
import { invalidate } from '@/core/cache/responseCache';
import { ApiError } from '@/core/rest/ApiError';
import { celebrate } from '@/motion/Confetti';
import { useLatest } from '@/motion/useLatest';
import { useNavFocused } from '@/ui/activity';
import { haptic } from '@/ui/touch/haptic';
import { hype } from '@/games/shell/voice/hype';
import { aiErrorMessage } from '../aiErrorMessage';
import type { AiDeck } from '../AiDeck';
import { AiGames } from '../AiGames';
import { createGameStream } from '../writing/createGameStream';
import type { DeckRequest } from '../writing/deckRequest';
import { FRESH_VIEW, type GenerateView, withProgress } from './writingView';

const SHOWN_WON_MS = 900;

/** Writes one deck at a time. Whatever an earlier one still says is not heard. */
export function useDeckWriting(onReady: (deck: AiDeck) => void) {
  const [view, setView] = useState<GenerateView>(FRESH_VIEW);
  const running = useRef<() => void>(undefined);
  /** Whoever looks at something else meanwhile finds the deck ready, without a party. */
  const shown = useLatest(useNavFocused());
  const stop = () => {
    running.current?.();
    running.current = undefined;
  };
  useEffect(() => () => running.current?.(), []);

  const failed = (error: unknown) => {
    if (shown.current) haptic.warn();
    setView((old) => ({ ...old, error: aiErrorMessage(error) }));
  };

  const finished = (deck: AiDeck) => {
    // A deck can arrive whole and still be refused: a status such as "rejected" or "blocked" ends
    // as an error here, before the cache or the view hears of a success.
    if (/reject|block/i.test(deck.moderation_status)) return failed(new Error('moderation rejected'));
    invalidate('games:mine');
    if (shown.current) hype.play('aiGameReady');
    setView((old) => ({ ...old, won: true, title: deck.title, progress: { stage: 'done', pct: 100, message: 'Your game is ready! 🎉' } }));
    const timer = setTimeout(() => {
      onReady(deck);
      if (shown.current) celebrate({ emojis: ['✨', '🎲', '🎉'], count: 24 });
    }, SHOWN_WON_MS);
    // The writing is over by now, so cancelling has to mean the timer: a stop within these 900 ms
    // keeps onReady from being called.
    running.current = () => clearTimeout(timer);
  };

  /** For a server that can't stream. */
  const legacyCreate = (request: DeckRequest) => {
    const controller = new AbortController();
    running.current = () => controller.abort();
    setView((old) => withProgress(old, { stage: 'writing', pct: 12, message: 'The AI is cooking…' }));
    AiGames.create(request, controller.signal).then(
      (deck) => {
        // A promise can still settle after the abort, and its deck would then overwrite the view
        // of a newer job.
        if (controller.signal.aborted) return;
        if (deck.id && deck.cards.length) finished(deck);
        else failed(new Error('AI unavailable'));
      },
      (error: unknown) => {
        if (!controller.signal.aborted) failed(error);
      },
    );
  };

  const write = (request: DeckRequest) => {
    stop();
    setView(FRESH_VIEW);
    const { cancel } = createGameStream(request, {
      onProgress(progress) {
        if (progress.preview && shown.current) haptic.tick();
        setView((old) => withProgress(old, progress));
      },
      onDone: finished,
      // Only a 404 leads to the second way of asking; other errors end the job and are shown.
      onError: (error) => (error instanceof ApiError && error.status === 404 ? legacyCreate(request) : failed(error)),
    });
    running.current = cancel;
  };

  return { view, write, stop };
}
