import { pushMoment } from '@/core/push/push';
import { isRecord, texts } from '@/core/records/readers';
import { Api } from '@/core/rest/Api';
import { readJson, readText, writeJson, writeText } from '@/core/storedJson';
import { toast } from '@/ui/layers/toastStore';
import { newAchievements, type ProgressReport } from './achievements';
import { type BestOutcome, recordBest } from './bestScores';

const BESTS = 'qz.games.bests';
const UNLOCKED = 'qz.games.achievements';

/** The small things that games remember; the phone may refuse. */
export const store = {
  get: (key: string) => readText(key),
  set: (key: string, value: string) => void writeText(key, value),
};

// Read anew each time: another person may have signed in meanwhile.
function storedBests(): Record<string, unknown> {
  const bests = readJson(BESTS);
  return isRecord(bests) ? bests : {};
}

export const getBest = (key: string): number => recordBest(storedBests(), key, -Infinity).prev ?? 0;

interface Progress extends BestOutcome {
  /** With this score counted. */
  best: number;
  /** Before this score. */
  prev: number | null;
}

function keepBest(key: string, score: number): Progress {
  const { bests, isNew, first, prev } = recordBest(storedBests(), key, score);
  if (isNew || first) writeJson(BESTS, bests);
  return { isNew, first, prev, best: Math.max(prev ?? 0, score) };
}

const PUSH_MS = 2500;
const FIRST_TOAST_MS = 700;
const TOAST_GAP_MS = 900;

/** Keeps what a finished run has earned, and says so while the result shows. */
export function reportProgress(report: ProgressReport): Progress {
  const progress = report.bestKey ? keepBest(report.bestKey, report.score) : { isNew: false, first: false, best: 0, prev: null };
  setTimeout(pushMoment, PUSH_MS, 'first_game');

  const known = texts(readJson(UNLOCKED));
  const { earned, unlocked } = newAchievements({ ...report, newBest: progress.isNew }, known);
  if (unlocked.length > known.length) writeJson(UNLOCKED, unlocked);
  earned.forEach(({ title, emoji }, i) => setTimeout(toast.ok, FIRST_TOAST_MS + i * TOAST_GAP_MS, title, emoji));
  return progress;
}

/** Books a game that was finished on this phone alone; offline it is simply not booked. */
export async function awardXp(gameId: string, rounds: number): Promise<void> {
  try {
    const { award } = await Api.gameComplete(gameId, rounds, { players: 1 });
    if (award > 0) toast.ok(`+${award} XP`, '⚡');
  } catch {
    // The result on the screen promised nothing.
  }
}
