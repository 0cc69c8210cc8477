import type { ComponentType, ReactNode } from 'react';
import type { ButtonTone } from '@/ui/Button3D';
import type { ResultShare } from '../results/resultRecord';
import type { MiniDifficulty } from './miniGames';

/** A line of the result, in words that are shown as they are. */
export interface MiniStat {
  label: string;
  value: string;
}

/** What a round is given: it plays, and tells the frame around it what happens. */
export interface MiniRoundProps {
  seed: number;
  difficulty: MiniDifficulty;
  /** Stops its timers and its world, and hears no finger. */
  paused: boolean;
  initialScore: number;
  /** To beat; 0 when there is none. */
  best: number;
  /** When it was drawn. Whoever follows the clock asks `useMiniSecondsLeft`. */
  secondsLeft: number;
  onScore: (score: number) => void;
  onCombo?: (combo: number) => void;
  onStats: (stats: readonly MiniStat[]) => void;
  /** A time pickup; each key counts once. */
  onTime: (key: string) => void;
  /** In seconds, for rounds that measure themselves. */
  onDuration: (seconds: number) => void;
  /** While it loads, or counts in by itself. */
  onWarm: (warming: boolean) => void;
  onPause: () => void;
  onFinish: () => void;
}

export interface MiniHeaderProps {
  label: string;
  seconds: number;
  /** All that the turn has had so far. */
  total: number;
  /** Pauses, and asks whether to quit. */
  onClose: () => void;
  /** Rises with each pickup that added time. */
  pulse: number;
}

/** How a game dresses the frame. */
export interface MiniSkin {
  /** It draws a look of its own. */
  plain?: boolean;
  /** No countdown: the round ends it. */
  fuelDriven?: boolean;
  icon?: ReactNode;
  intro?: ReactNode;
  header?: ComponentType<MiniHeaderProps>;
  playBg?: readonly [string, string, string] | string;
  chromeBg?: string;
  /** #RRGGBB */
  accent?: string;
  startTone?: ButtonTone;
  modeLabel?: string;
  note?: string;
  headline?: (score: number) => string;
  result?: ComponentType<{ score: number; stats: readonly MiniStat[] }>;
  share?: (score: number, stats: readonly MiniStat[]) => Partial<Pick<ResultShare, 'headline' | 'plain' | 'emoji' | 'stats' | 'roast' | 'text'>>;
  statArt?: (label: string) => ReactNode;
  challenge?: (score: number, stats: readonly MiniStat[]) => (link: string) => string;
  /** False leaves out what the frame adds to a result: the week's board and the challenge. */
  extras?: boolean;
}

export interface MiniShellProps {
  /** One of `MINI_GAMES`. */
  id: string;
  Round: ComponentType<MiniRoundProps>;
  skin?: MiniSkin;
}
