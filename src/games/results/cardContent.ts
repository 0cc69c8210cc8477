/*
 * Turns the record of a round into the finished words and numbers that are shown. `cardContent`
 * first settles privacy, then podium, standing and tone in that order, since each builds on the
 * one before, and the small helpers derive their texts from these. A private result passes on no
 * score, place, podium, stats or roast.
 */
import { cardHash, hashedLine } from './cardHash';
import { TIED } from './allTied';
import TONE_LINES from './content/tones.json';
import { fmtScore, unitOf } from './fmtScore';
import { gameNameOf } from './gameNameOf';
import type { PodiumEntry, ResultCardContent, ResultShare, ResultTone } from './resultRecord';
import { poseFor, standingOf, toneOf } from './resultTone';
import { roomCodeOf } from './roomCodeOf';
import { statIcon } from './statIcon';

const MAX_SHOWN = 3;

/**
 * A score of 0 counts as filled; blank text does not.
 */
const isFilled = (value: number | string | undefined): boolean => value != null && String(value).trim() !== '';

/**
 * The first match wins. Privacy comes before the game's own headline, which could give the outcome
 * away.
 */
function headlineOf(result: ResultShare, tone: ResultTone, name: string, place: string | null): string {
  if (tone === 'private') return `We played ${name}`;
  const own = result.headline?.trim();
  if (own) return own;
  if (result.tied) return TIED;
  if (tone === 'champ') return 'Table champion 👑';
  if (place) return place;
  return tone === 'best' ? 'New personal best 📈' : `Played ${name}`;
}

function kickerOf(tone: ResultTone, place: number | null): string {
  if (tone === 'private') return 'GAME NIGHT';
  if (tone === 'champ') return 'WINNER';
  if (place) return `RESULT · #${place}`;
  return tone === 'best' ? 'NEW PERSONAL BEST' : 'RESULT';
}

/**
 * The game's own stats come first, and the old best and the player count fill what is left of
 * three. With two of its own, a best of 120 takes the last place and the players are left out.
 */
function statsOf({ stats, best, newBest }: ResultShare, field: number): ResultCardContent['stats'] {
  const shown = (stats ?? [])
    .filter((stat) => stat && isFilled(stat.value))
    .slice(0, MAX_SHOWN)
    .map(({ label, value }) => ({ label, value: value!, icon: statIcon(label) }));
  // Looks for the word anywhere in a label, so "Best streak" already keeps "Best" from being
  // added.
  const tells = (word: string) => shown.some(({ label }) => label.toLowerCase().includes(word));
  if (shown.length < MAX_SHOWN && best && best > 0 && !tells('best')) {
    shown.push({ label: newBest ? 'Old best' : 'Best', value: fmtScore(best), icon: 'trophy' });
  }
  if (shown.length < MAX_SHOWN && field > 1 && !tells('player')) shown.push({ label: 'Players', value: field, icon: 'people' });
  return shown;
}

/**
 * `value` is the formatted score, unit included. A room code goes before it, and without either a
 * general dare remains.
 */
function challengeOf(result: ResultShare, link: string, value: string | undefined): string {
  if (result.privacy === 'private') return 'Play together on Quipzy 💞';
  const code = roomCodeOf(result, link);
  if (code) return `Room ${code} · join the next round`;
  if (value !== undefined) return `Beat ${value} if you can${result.plain ? '' : ' ⚔️'}`;
  return 'Your turn. Bet you can’t ⚔️';
}

/** The words and numbers of a result, for the card and for the result screen alike. */
export function cardContent(result: ResultShare, link = ''): ResultCardContent {
  const hidden = result.privacy === 'private';
  // Nameless entries go before the cut, so they don't use up one of the three places.
  const podium = hidden ? [] : (result.podium ?? []).filter((entry): entry is PodiumEntry => entry?.name != null).slice(0, MAX_SHOWN);
  const { place, field, ranked } = hidden ? { place: null, field: 0, ranked: false } : standingOf(result, podium);
  // Judged on the filtered podium, the same one that the card shows.
  const tone = toneOf({ ...result, podium });
  const placeText = ranked ? `#${place} of ${field}` : null;

  // Stands in when the record has no score of its own; a score of 0 is kept.
  const mine = podium.find(({ me }) => me)?.score;
  const score = result.score ?? (mine === '' ? undefined : mine);
  // 87 with "% in sync" becomes "87%" over "IN SYNC".
  const { unit, counted } = unitOf(result.scoreLabel?.trim());
  const bigStat = hidden || score == null ? null : { value: fmtScore(score) + unit, label: (counted || 'POINTS').toUpperCase() };

  // The roast is picked by a hash of game, score and place, so the same result keeps its line. A
  // podium needs two entries; one alone gets the hero layout.
  return {
    tone,
    pose: result.pose ?? poseFor(tone, place, result.score, result.best),
    kicker: kickerOf(tone, ranked ? place : null),
    headline: headlineOf(result, tone, gameNameOf(result), placeText),
    sub: hidden ? 'Just us two, laughing on Quipzy 💞' : result.sub?.trim() || undefined,
    rankLabel: hidden ? null : (placeText ?? (result.newBest ? 'NEW BEST' : null)),
    bigStat,
    podium,
    stats: hidden ? [] : statsOf(result, field),
    roast: hidden
      ? null
      : result.roast?.trim() || hashedLine(TONE_LINES[result.tied ? 'draw' : tone], cardHash(`${result.gameId}|${score ?? ''}|${place ?? ''}`)),
    challenge: challengeOf(result, link, bigStat?.value),
    layout: podium.length > 1 ? 'podium' : 'hero',
    gameName: gameNameOf(result),
    emoji: result.plain ? '' : result.emoji?.trim() || '🎮',
  };
}
