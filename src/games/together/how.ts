/** Who may look at the phone, and what the others do. */
interface How {
  /**
   * Shown beside the eye on the hand-over card, so it must tell the group who may look before the
   * first card appears.
   */
  who: string;
  rule: string;
  /** On the two buttons. */
  yes?: string;
  /**
   * Left out where the usual label fits; `howToPlay` fills the gap.
   */
  no?: string;
}

/**
 * Keyed by the full game id, prefix included. A game without an entry still works, with the
 * general texts.
 */
const HOW: Partial<Record<string, How>> = {
  'together-charades': { who: 'Only the actor looks at the phone.', rule: 'Act the film. No words, no humming, no pointing at posters.' },
  'together-headsup': { who: 'Everybody looks, except the forehead.', rule: 'Give clues. The word itself is off limits.' },
  'together-hum': { who: 'Only the hummer looks at the phone.', rule: 'Lips closed. Hum until somebody names the song.' },
  'together-movie': { who: 'Only the storyteller looks at the phone.', rule: 'Tell the story. No word of the title.' },
  'together-dialogue': { who: 'Only the reader looks: the film is printed below.', rule: 'Read it with full drama. The team names the film.' },
  'together-antakshari': { who: 'One reads it out, the whole team sings.', rule: 'Any song that fits counts. The one below is a lifeline.', yes: 'Sung it' },
  'together-taboo': { who: 'Only the explainer and one rival look.', rule: 'Explain the word without the ones below. The rival listens closely.' },
  'together-rapid': { who: 'Only the quiz master looks: the answer is printed below.', rule: 'Ask fast, judge faster. First answer counts.' },
  'together-english-movie': { who: 'Only the actor looks at the phone.', rule: 'Act the Hollywood film. Accents are silent too.' },
  'together-nhie': { who: 'Read it out. Everybody may look.', rule: 'A point if somebody in your team confesses. Honesty pays.', yes: 'Guilty!', no: 'Nobody' },
  'together-office-campus': { who: 'Someone from the other side asks: the answer is printed below.', rule: 'Interns against managers. No searching, no “as per policy”.' },
  'together-reverse': { who: 'Everybody looks, except the one who guesses.', rule: 'The whole team acts. One poor soul guesses.' },
  'together-one-word': { who: 'Everybody looks, except the one who guesses.', rule: 'One word each as a clue, then it’s the next one’s turn.' },
  'together-sound': { who: 'Only the noisemaker looks at the phone.', rule: 'No words, no hands. Only noises.' },
  'together-air-draw': { who: 'Only the artist looks at the phone.', rule: 'Draw it in thin air. No letters, no sounds.' },
};

/**
 * Later spreads win, so an entry replaces just the defaults that it names: antakshari gets “Sung
 * it” but keeps “Pass”. An unknown id spreads undefined, which adds nothing, and all four defaults
 * remain. A label that is not needed should be left out rather than set to undefined, which would
 * overwrite the default despite the `Required` type.
 */
export const howToPlay = (gameId: string): Required<How> => ({ who: 'Only one looks at the phone.', rule: 'The others guess.', yes: 'Got it', no: 'Pass', ...HOW[gameId] });
