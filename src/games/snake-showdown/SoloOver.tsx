/*
 * Turns the outcome of a solo match into the props of the shared ResultScreen. One score and one
 * headline feed both the picture on screen and the share data, so the two agree. The award comes
 * separately because it arrives later, and until then there is no chip. Nothing is stored here;
 * playing again and going home are left to the caller.
 */
import { C } from '@/ui/tokens';
import { gameTitle } from '../catalogue/gameTitle';
import { ResultChip } from '../results/ResultChip';
import type { ResultShare } from '../results/resultRecord';
import { ResultScreen } from '../results/ResultScreen';
import { type BotLevel, SS_SKINS, ssScore } from './arena';
import { SnakeMark } from './SnakeMark';
import { type ShowdownSoloResult, soloHeadline } from './soloMatch';

interface SoloOverProps {
  r: ShowdownSoloResult;
  level: BotLevel;
  /**
   * An index that must lie within SS_SKINS: the accent is read without wrapping round, unlike the
   * colour in SnakeMark.
   */
  skin: number;
  /** Points for it; nothing until the server has answered. */
  award: number | null;
  onAgain: () => void;
  onHome: () => void;
}

/**
 * The entry screen uses it too, for score reports, rooms and the title.
 */
export const SNAKE_SHOWDOWN_ID = 'snake-showdown';

/** How a match against bots went. */
export function SoloOver({ r, level, skin, award, onAgain, onHome }: SoloOverProps) {
  const { rank, of, peak, kills, secs, won } = r;
  // Same function and inputs as in the report to the server, so both see one number.
  const score = ssScore(peak, kills);
  const headline = soloHeadline(r);
  const share: ResultShare = {
    gameId: SNAKE_SHOWDOWN_ID,
    gameName: gameTitle(SNAKE_SHOWDOWN_ID),
    emoji: '🐍',
    headline,
    sub: `#${rank} of ${of} · ${kills} kill${kills === 1 ? '' : 's'} · ${secs}s`,
    score,
    scoreLabel: 'SCORE',
    rank,
    players: of,
    stats: [
      { label: 'Rank', value: `#${rank} of ${of}` },
      { label: 'Longest', value: peak },
      { label: 'Kills', value: kills },
    ],
  };
  // With a length of 40 and 2 kills on easy the line under the score reads "Length 40 + 2 × 50 per
  // kill · easy"; without kills that part is dropped. The 50 is plain text here, so it has to
  // follow any change in ssScore.
  return (
    <ResultScreen
      hero={{
        share,
        accent: SS_SKINS[skin]!,
        tagline: `${gameTitle(SNAKE_SHOWDOWN_ID)} · eat, grow, last snake wins`,
        art: <SnakeMark skin={skin} size={96} />,
        kicker: won ? 'LAST SNAKE STANDING' : `#${rank} OF ${of}`,
        headline,
        outcome: won ? 'win' : 'lose',
        value: score,
        valueLabel: 'SCORE',
        sub: `Length ${peak}${kills > 0 ? ` + ${kills} × 50 per kill` : ''} · ${level}`,
        stats: [
          { label: 'Rank', value: `#${rank}/${of}`, icon: 'trophy' },
          { label: 'Longest', value: peak, icon: 'zap' },
          { label: 'Kills', value: kills, icon: 'fire' },
          { label: 'Survived', value: `${Math.round(secs)}s`, icon: 'clock' },
        ],
        chips: award === null ? undefined : <ResultChip icon="zap" label={award > 0 ? `+${award} XP` : 'Daily XP cap reached'} color={C.yellow} />,
      }}
      actions={{
        onPlayAgain: onAgain,
        extra: [{ icon: 'home', label: 'Lobby', a11y: `${gameTitle(SNAKE_SHOWDOWN_ID)} lobby`, on: onHome }],
        backLabel: 'Back',
        onBack: onHome,
      }}
    />
  );
}
