/*
 * Spreads the warming of a mini-game's sounds over animation frames and logs how many milliseconds
 * passed from a start mark to "ready" and to "go". Prewarm cuts the names into chunks and
 * schedules the first; each step warms one chunk and asks for the next frame until none is left.
 * Flush cuts that short when the game begins. One job, one mark and one last "go" tag are shared
 * by the methods, so a new prewarm replaces the job before it.
 */
import { sfx } from './sfx';
import { voicesFor } from './soundPlayer';

/** Time to game: loads a mini-game's sounds a few a frame, and logs how long the way to its first moment took. */

const PLAYERS_PER_FRAME = 4;

/**
 * Fills chunks in order, without sorting, so that names stay in the caller's order. With a budget
 * of 4, costs of 3, 2, 1 and 6 give three chunks: 3 alone, then 2 and 1, then 6 alone, since a
 * name dearer than the budget still gets a chunk.
 */
export function sliceByVoices(names: readonly string[], budget = PLAYERS_PER_FRAME, voicesOf = voicesFor): string[][] {
  const chunks: string[][] = [];
  let room = 0;
  for (const name of names) {
    // A name with no voices still counts as one, or a chunk could grow without end.
    const cost = Math.max(1, voicesOf(name));
    if (chunks.length === 0 || cost > room) {
      chunks.push([]);
      room = budget;
    }
    chunks.at(-1)!.push(name);
    room -= cost;
  }
  return chunks;
}

interface TtgDeps<Handle> {
  warm(names: readonly string[]): void;
  frame(run: () => void): Handle;
  cancel(handle: Handle): void;
  now(): number;
  log(text: string): void;
}

interface Job<Handle> {
  tag: string;
  names: readonly string[];
  chunks: string[][];
  next: number;
  frame: Handle | null;
  done: boolean;
}

export function createTtg<Handle>({ warm, frame, cancel, now, log }: TtgDeps<Handle>) {
  let mark = now();
  let lastGo: string | null = null;
  let job: Job<Handle> | null = null;

  const since = () => `+${Math.round(now() - mark)}ms`;

  // Runs before a job is replaced or flushed, or the old frame would step the new job.
  function unschedule(): void {
    if (job && job.frame !== null) cancel(job.frame);
    if (job) job.frame = null;
  }

  function finish(ended: Job<Handle>, how: string): void {
    ended.done = true;
    log(`[ttg] ready ${ended.tag} ${since()} (${how})`);
  }

  function step(): void {
    if (!job || job.done) return;
    job.frame = null;
    const chunk = job.chunks[job.next];
    if (chunk) warm(chunk);
    job.next += 1;
    if (job.next < job.chunks.length) job.frame = frame(step);
    else finish(job, 'sliced');
  }

  return {
    route(path: string): void {
      mark = now();
      lastGo = null;
      log(`[ttg] route ${path}`);
    },

    prewarm(tag: string, names: readonly string[]): void {
      // The names are compared by identity: an equal list in a new array starts the job again.
      if (job && !job.done && job.tag === tag && job.names === names) return;
      unschedule();
      job = { tag, names, chunks: sliceByVoices(names), next: 0, frame: null, done: false };
      if (job.chunks.length > 0) job.frame = frame(step);
      else finish(job, 'empty');
    },

    /** The game begins: everything that is left, now. */
    flush(tag: string): void {
      if (job?.tag !== tag) return;
      unschedule();
      // Passes the full list, sliced names included, and does so even for a finished job; only the
      // "ready" line is held to once.
      warm(job.names);
      if (!job.done) finish(job, 'flushed');
    },

    /** The first playable moment. */
    go(tag: string): void {
      // A repeated tag is logged once, until route or rearm clears it.
      if (tag === lastGo) return;
      lastGo = tag;
      log(`[ttg] go ${tag} ${since()}`);
    },

    rearm(): void {
      lastGo = null;
      mark = now();
    },

    pending: () => job !== null && !job.done,
  };
}

export const ttg = createTtg({
  warm: (names) => sfx.warm(names),
  frame: (run) => requestAnimationFrame(run),
  cancel: (handle) => cancelAnimationFrame(handle),
  now: () => performance.now(),
  log: (text) => console.log(text),
});
