/*
 * Runs rounds in which players see a clue and a masked title and type the title they think it is.
 * `start` deals the titles and asks the first; once everybody knows it or no letter is left to
 * drop, `guess` turns to `reveal`, and the next `tick` asks again or ends in `final`. Steps hand
 * back a new state, or the same one when nothing changed, while messages go out through `at.tell`.
 * `view` cuts the state down to what one player may see, and the bot plays from that view.
 */
import { line } from '../../rooms/fields';
import { freshFirst } from '../../rooms/freshFirst';
import type { LiveGame } from '../../rooms/LiveGame';
import { masked } from '../../rooms/masked';
import { allIn, noPoints, plus, scores, seated, stillHere, sum } from '../../rooms/matchScores';
import { dropLetter, hide, type LetterHints, maskOf, speedPoints } from '../letterHints';
import { opening, partyLobby, type PartyMatch, partySettings, type PartyTable, partyView, playedCards } from '../partyMatch';
import { judgeTitle, type LiteralTitle } from './transifyRules';

interface TransifyMatch extends PartyMatch, LetterHints {
  titles: LiteralTitle[];
  /**
   * Ids of those who have the current title, in the order they got it; `ask` empties it.
   */
  solved: string[];
}

type At = PartyTable<readonly LiteralTitle[]>;

export const GUESS_MAX = 40;
const REVEAL_MS = 7000;

const settings = partySettings('transify');
const frames = { guess: { text: line(GUESS_MAX) } };
/**
 * `round` counts the titles asked so far, so in round 1 the current one is `titles[0]`.
 */
const titleOf = ({ titles, round }: TransifyMatch) => titles[round - 1]!;

/**
 * `slice` gives nothing past the end where an index would give a hole: a, b, c with x becomes a,
 * x, b, c. What `others` has beyond the length of `some` is left out.
 */
const inTurn = (some: readonly LiteralTitle[], others: readonly LiteralTitle[]) => some.flatMap((film, i) => [film, ...others.slice(i, i + 1)]);

/** Friends come from different corners of India: one film in four asks for a corner's own. */
function mixed(films: readonly LiteralTitle[]): LiteralTitle[] {
  const from = (industry: string) => films.filter(({ lang }) => lang === industry);
  const regional = films.filter(({ lang }) => lang !== 'Bollywood' && lang !== 'Hollywood');
  // Bollywood takes every second place and the other two share the rest: B, H, B, regional, B, H,
  // B, regional, as long as the lists last.
  return inTurn(from('Bollywood'), inTurn(from('Hollywood'), regional));
}

/**
 * Reads `titles[round]` before the count goes up, which is the next title. `tick` checks first
 * that there is one.
 */
const ask = (state: TransifyMatch, at: At): TransifyMatch => ({
  ...state,
  ...hide(state.titles[state.round]!.title, at.settings.secs, at),
  phase: 'guess',
  round: state.round + 1,
  turn: state.turn + 1,
  solved: [],
  gained: {},
});

/** Also names those who missed it: whoever comes later didn't. */
const reveal = (state: TransifyMatch, { players, now }: At): TransifyMatch => ({
  ...state,
  phase: 'reveal',
  turn: state.turn + 1,
  due: now + REVEAL_MS,
  gained: sum(noPoints(players), state.gained ?? {}),
});
/**
 * Leaving and falling silent come here in any phase. Without the phase check, one of them during
 * `reveal` would push `due` back and raise `turn` again.
 */
const unlessAllKnow = (state: TransifyMatch, at: At) => (state.phase === 'guess' && allIn(at.players, state.solved) ? reveal(state, at) : state);

export const transifyRoom: LiveGame<{ state: TransifyMatch; frames: typeof frames; settings: typeof settings; bank: readonly LiteralTitle[] }> = {
  players: [2, 10],
  hosted: true,
  settings,
  frames,

  start(at) {
    // Mixed before the cut, so a short match keeps the pattern. A small bank can give fewer titles
    // than `rounds`, which is why `tick` compares with `titles.length`.
    const titles = mixed(freshFirst(at.bank, ({ title }) => title, at)).slice(0, at.settings.rounds);
    return ask({ ...opening(at.players), phase: 'guess', titles, endsAt: 0, drops: [], dropped: 0, solved: [] }, at);
  },

  act: {
    guess(state, { who, text }, at) {
      // A player who has solved it can't score twice.
      if (state.phase !== 'guess' || state.solved.includes(who)) return state;
      const { name } = at.players.find(({ id }) => id === who)!;
      const verdict = judgeTitle(text, titleOf(state));
      if (verdict === 'close') at.tell({ type: 'close', text }, { to: who });
      if (verdict === 'wrong') at.tell({ type: 'chat', id: who, name, text: masked(text), correct: false });
      if (verdict !== 'right') return state;
      // The others learn who got it, but the message carries no text that would give the title
      // away.
      at.tell({ type: 'chat', id: who, name, correct: true });
      // The share of the time that is left: 15 seconds of 60 give 0.25.
      const points = speedPoints((state.endsAt - at.now) / (at.settings.secs * 1000));
      const solved = [...state.solved, who];
      return unlessAllKnow({ ...state, solved, gained: plus(state.gained ?? {}, who, points), score: plus(state.score, who, points) }, at);
    },
  },

  tick(state, at) {
    if (state.phase === 'guess') return dropLetter(state, at.settings.secs, at.now) ?? reveal(state, at);
    return state.round < state.titles.length ? ask(state, at) : { ...state, phase: 'final', due: null };
  },

  join: seated,
  leave: (state, _, at) => unlessAllKnow(state, at),
  silent: unlessAllKnow,

  view(state, who, at) {
    const { lang, clue, title } = titleOf(state);
    const { phase, drops, dropped, solved, gained, endsAt, due } = state;
    // Until the reveal, those who haven't solved it get the mask and a null title.
    const knows = phase !== 'guess' || solved.includes(who);
    return {
      ...partyView(state, at),
      ...playedCards(state, state.titles.slice(0, state.round).map((film) => ({ prompt: film.clue, answer: film.title }))),
      ...(phase === 'guess' && { endsAt: Math.max(endsAt, due!) }),
      transify: {
        lang,
        clue,
        mask: maskOf(title, drops.slice(0, dropped)),
        title: knows ? title : null,
        solved: stillHere(solved, at.players),
        gained: phase === 'guess' ? null : gained,
      },
    };
  },

  scores,
  dealt: ({ titles, round }) => titles.slice(0, round).map(({ title }) => title),
  lobby: partyLobby('transify'),
  // A close guess counts as a spoiler too.
  spoils: (state, text) => state.phase === 'guess' && judgeTitle(text, titleOf(state)) !== 'wrong',

  /** Needs a few letters first. */
  bot({ phase, transify, endsAt, settings: { secs } }, who, { bank, chance, now }) {
    // `secs * 500` is half the round in milliseconds: with 60 seconds it waits until 30 are left.
    // After that it still sits out four calls in five.
    if (phase !== 'guess' || transify.solved.includes(who) || endsAt - now > secs * 500 || chance.next() < 0.8) return null;
    const known = bank.find(({ clue }) => clue === transify.clue);
    return { type: 'guess', text: known && chance.next() < 0.6 ? known.title : chance.pick(bank).title };
  },
};
