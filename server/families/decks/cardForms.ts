/*
 * Turns one written question into a game card of the form whose turn it is. The requested formats,
 * or else the style's list, are gone through in a cycle, and each form builds its card from the
 * question, its neighbours and ready phrases. A form returns null when the question doesn't suit
 * it, and the plain multiple choice card then takes its place.
 */
import type { Chance } from '@/core/chance';
import type { AiGameCard } from '@/games/decks/writing/aiGameSpec';
import type { DeckRequest } from '@/games/decks/writing/deckRequest';

/** A question as the town wrote it: one card serves several kinds of decks. */
export interface TopicCard {
  prompt: string;
  answer: string;
  options?: string[];
  forbidden?: string[];
  difficulty: number;
  explanation?: string;
  format?: string;
}

/** What a card finds around it. */
export interface Around {
  chance: Chance;
  say: Phrases;
  /** The topic in one word. */
  about: string;
  /** Cards of the same topic. */
  own: readonly TopicCard[];
  /** Answers that have nothing to do with it. */
  strangers: readonly string[];
}

/** `nth` counts the cards of this form. */
type Form = (card: TopicCard, around: Around, nth: number) => AiGameCard | null;

const LONGEST = 200;
const wrongOf = ({ options = [], answer }: TopicCard) => options.filter((option) => option !== answer);
/**
 * An absent or empty explanation adds no field at all, as spreading it gives nothing.
 */
const explained = (explanation?: string) => explanation && { explanation: explanation.slice(0, 160) };

/**
 * The options must already hold the answer, as nothing adds it here.
 */
const mcq = ({ prompt, answer, options = [], difficulty, explanation }: TopicCard, { chance }: Around): AiGameCard => ({
  format: 'mcq',
  prompt,
  answer,
  options: chance.shuffled(options),
  difficulty,
  ...explained(explanation),
});

interface Phrases {
  true: string;
  false: string;
  claim: (answer: string) => string;
  correction: (answer: string) => string;
  blank: string;
  /**
   * The length of this list limits how often the form comes up: past its end there is no prompt,
   * and the question becomes a plain one.
   */
  orders: string[];
  odd_one_out: (about: string) => string[];
  not: (about: string) => string[];
  stray: (answer: string) => string;
}

const ENGLISH: Phrases = {
  true: 'True',
  false: 'False',
  claim: (answer) => `That’s “${answer}”.`,
  correction: (answer) => `It’s “${answer}”.`,
  blank: 'It’s ___.',
  orders: ['Dictionary order, A to Z.', 'Roll call! Line these up by their first letter.'],
  odd_one_out: (about) => [`Three of these go with ${about}. Who is lost?`, `Spot the tourist in the land of ${about}.`, `One of them took the wrong bus and never met any ${about}.`],
  not: (about) => [`Which of these is NOT about ${about}?`, `All about ${about}, they said. Who does NOT belong?`, `Somebody tidied up badly. What does NOT go on the shelf marked ${about}?`],
  stray: (answer) => `“${answer}” has a deck of its own.`,
};

const HINGLISH: Phrases = {
  true: 'Sach',
  false: 'Jhooth',
  claim: (answer) => `Jawab hai “${answer}”. Sach ya jhooth?`,
  correction: (answer) => `Sahi jawab: “${answer}”.`,
  blank: 'Jawab: ___.',
  orders: ['Dictionary wale order mein lagao, A se Z.', 'Attendance! Pehle letter ke hisaab se line mein lago.'],
  odd_one_out: (about) => [`Teen ka ${about} se rishta hai. Kaun raasta bhool gaya?`, `Party ${about} ki thi. Bina invite ke kaun aaya?`, `Ek galat bus mein chadh gaya. Uska ${about} se koi lena-dena nahi.`],
  not: (about) => [`Inmein se kiska ${about} se koi rishta NAHI hai?`, `Sab bole, “hum toh ${about} wale hain”. Kaun NAHI hai?`, `Shelf pe likha hai “${about}”. Yahan kya NAHI hona chahiye?`],
  stray: (answer) => `“${answer}” ka apna alag deck hai.`,
};

/** One answer of another topic among three of this one. */
const stray =
  (format: 'odd_one_out' | 'not'): Form =>
  ({ difficulty }, { chance, say, about, own, strangers }, nth) => {
    const prompt = say[format](about)[nth];
    // An empty list of strangers gives no guest, because a remainder by zero is NaN and finds
    // nothing. Otherwise the guests take turns from one card of this form to the next.
    const guest = strangers[nth % strangers.length];
    const hosts = chance.shuffled(own).slice(0, 3).map(({ answer }) => answer);
    if (!prompt || !guest || hosts.length < 3) return null;
    return { format, prompt, answer: guest, options: chance.shuffled([guest, ...hosts]), difficulty, explanation: say.stray(guest) };
  };

const FORMS: Record<string, Form> = {
  mcq,
  odd_one_out: stray('odd_one_out'),
  not: stray('not'),
  // Needs a card with at least one option besides the answer.
  this_or_that: (card, around) => ({
    ...mcq(card, around),
    format: 'this_or_that',
    options: around.chance.shuffled([card.answer, around.chance.pick(wrongOf(card))]),
  }),
  true_false(card, { chance, say }) {
    const { prompt, answer, difficulty, explanation } = card;
    const isTrue = chance.next() < 0.5;
    const said = isTrue ? answer : chance.pick(wrongOf(card));
    const claim = `${prompt} ${say.claim(said)}`;
    // The correction stands before the explanation, so the cut at 160 characters takes the end of
    // the explanation first.
    const truth = isTrue ? explanation : `${say.correction(answer)} ${explanation ?? ''}`.trim();
    return claim.length > LONGEST ? null : { format: 'true_false', prompt: claim, answer: isTrue ? say.true : say.false, options: [say.true, say.false], difficulty, ...explained(truth) };
  },
  fill_blank({ prompt, answer, difficulty, explanation }, { say }) {
    // Answers over 24 characters are left out, and so are prompts of 190 characters or more.
    const short = answer.length <= 24 && prompt.length < LONGEST - 10;
    return short ? { format: 'fill_blank', prompt: `${prompt} ${say.blank}`, answer, difficulty, ...explained(explanation) } : null;
  },
  order({ difficulty }, { chance, say, own }, nth) {
    // Keyed by first letter, so of Mango and Melon only the later one stays, and sorting by first
    // letter has a single solution.
    const items = new Map(chance.shuffled(own).map(({ answer }) => [answer.charAt(0).toLowerCase(), answer]));
    // Four are taken before sorting, so the shuffle decides which ones appear, not the alphabet.
    const sorted = [...items.values()].filter((item) => /^[a-z]/i.test(item) && item.length <= 40).slice(0, 4).sort((a, b) => a.localeCompare(b, 'en'));
    const prompt = say.orders[nth];
    return prompt && sorted.length === 4 ? { format: 'order', prompt, items: sorted, answer: sorted.join(' → '), difficulty } : null;
  },
};

/**
 * Repeats set the share: classic deals three plain questions for one true_false.
 */
const IN_STYLE: Record<string, readonly string[]> = {
  classic: ['mcq', 'mcq', 'mcq', 'true_false'],
  tricky: ['mcq', 'odd_one_out', 'mcq', 'true_false', 'mcq', 'fill_blank', 'this_or_that', 'not'],
  funny: ['mcq', 'mcq', 'this_or_that', 'mcq'],
};
/** What works in a language whose true and false a room of phones can't read. */
const ANYWHERE = ['mcq', 'this_or_that'];

/** A question in the form whose turn it is; as a plain one where that form doesn't suit it. */
export function asFormat(card: TopicCard, index: number, { formats = [], style = 'classic', language }: DeckRequest, topic: Omit<Around, 'say'>): AiGameCard {
  // Other languages get the English phrases too, but the two forms allowed for them use none.
  const around = { ...topic, say: language === 'hinglish' ? HINGLISH : ENGLISH };
  const latin = language === 'en' || language === 'hinglish';
  // Requested formats go before the style. Object.hasOwn keeps out unknown names and also
  // inherited ones such as toString, which a plain lookup would find.
  const wanted = (formats.length ? formats : (IN_STYLE[style] ?? [])).filter((format) => Object.hasOwn(FORMS, format) && (latin || ANYWHERE.includes(format)));
  if (!wanted.length) return mcq(card, around);
  const form = FORMS[wanted[index % wanted.length]!]!;
  // In the tricky list of 8, index 9 gives the second entry, odd_one_out, with nth 1, so it takes
  // its second prompt; at index 25 nth is 3, no prompt is left and a plain card comes instead.
  return form(card, around, Math.floor(index / wanted.length)) ?? mcq(card, around);
}
