import type { ComponentProps, ReactNode } from 'react';
import { ResultScreen } from '@/games/results/ResultScreen';
import { poseForStars } from '@/games/results/resultTone';
import { leaveCorner } from './leaveCorner';

type Hero = ComponentProps<typeof ResultScreen>['hero'];

/** Nobody weeps over two people who found little in common: their words are kind, too. */
const GENTLE = 2;

interface CouplesResultProps {
  gameId: string;
  gameName: string;
  emoji: string;
  /** Over the big word. */
  kicker: string;
  title: string;
  line?: string;
  tagline?: string;
  /** A share of a hundred, counting up. */
  pct?: number;
  pctLabel?: string;
  /** From 0 to 5. */
  stars?: number;
  stats?: Hero['stats'];
  /** What is sent when the two share it. */
  text: string;
  art?: ReactNode;
  /** Without it there is nothing to play again today. */
  onAgain?: () => void;
  againLabel?: string;
  /** Another way on, like a look at all answers. */
  extra?: ComponentProps<typeof ResultScreen>['actions']['extra'];
}

/** The end of a game of two: no score leaves the phone, no board, nothing social. */
export function CouplesResult({ gameId, gameName, emoji, kicker, title, line, tagline, pct, pctLabel = '% in sync', stars = 5, stats, text, art, onAgain, againLabel, extra }: CouplesResultProps) {
  const share = { gameId, gameName, emoji, headline: '', privacy: 'private', text, pose: poseForStars(Math.max(GENTLE, stars)) };
  return (
    <ResultScreen
      hero={{
        share,
        accent: '#F49AC1',
        kicker,
        headline: title,
        sub: line,
        tagline,
        stats,
        art,
        pose: share.pose,
        ...(pct !== undefined && { value: pct, valueLabel: pctLabel }),
      }}
      actions={{ social: false, result: share, shareInCard: true, onPlayAgain: onAgain, playLabel: againLabel, extra, backLabel: 'Back', onBack: leaveCorner }}
    />
  );
}
