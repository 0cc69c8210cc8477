/** What the crowds of Buzz pages are asked and say. */

/** A question for each evening, with its answers. */
export const EVENING_DROPS: readonly (readonly [question: string, ...options: string[]])[] = [
  ['What ran out first today?', 'Phone battery', 'Patience', 'Samosas'],
  ['Tonight’s plan?', 'Early sleep (a lie)', 'One more episode', 'Assignment. Help'],
  ['Who replies the fastest?', 'The group admin', 'The one who owes money', 'Mummy'],
  ['Best thing about today?', 'It is over', 'The chai', 'Nothing, thanks for asking'],
  ['What does “5 minutes” mean?', '5 minutes', '25 minutes', 'I have not left home'],
  ['Pick a superpower', 'Window seat, always', 'A charger that stays', 'Auto by the meter'],
  ['One word for today?', 'Iconic', 'Hmm', 'Next'],
];

/**
 * Whether a poll is open follows from the time it is given, so there is no flag to keep in step
 * with it. In the lists below each prediction carries an outcome and no opinion does.
 */
interface TownPoll {
  kind: 'opinion' | 'prediction';
  question: string;
  /**
   * The order matters once a poll has an outcome, because that is a number and not the text of an
   * answer. Move the two together.
   */
  options: string[];
  /** From now; before it for one that has closed. */
  hours: number;
  /**
   * Fits a position in the options that starts at 0: with 1, the fest begins "One hour" late. As 0
   * is in use as well, tell a poll without an outcome by undefined and not by a falsy value.
   */
  outcome?: number;
}

/**
 * Holds both states: two polls are still open, for 50 and 20 hours, and the one with -5 closed
 * five hours before the town was filled. The first already has its outcome although it is open.
 */
export const COLLEGE_POLLS: TownPoll[] = [
  { kind: 'prediction', question: 'How late will the fest begin on Saturday?', options: ['On time. I believe', 'One hour', 'Sunday'], hours: 50, outcome: 1 },
  { kind: 'opinion', question: 'What is our campus wifi really for?', options: ['Character building', 'The warden', 'Decoration'], hours: 20 },
  { kind: 'prediction', question: 'Will the mess serve paneer this week?', options: ['Yes, one cube', 'No', 'It will be called paneer'], hours: -5, outcome: 2 },
];

/**
 * Both are open, and they name no page, so the words have to suit whichever page shows them.
 */
export const PAGE_POLLS: TownPoll[] = [
  { kind: 'opinion', question: 'Be honest. How often?', options: ['Daily', 'Weekly', 'I can stop any time'], hours: 30 },
  { kind: 'prediction', question: 'Still the talk of the town next week?', options: ['Obviously', 'Who?'], hours: 90, outcome: 0 },
];

export const TAKES: string[] = [
  'Attendance is just a loyalty programme without rewards',
  'The canteen samosa has seen more placements than all of us',
  'Half the batch is in love with the library AC, not the books',
  'Our lift has a better work-life balance than the interns',
  'The notice board is the oldest social network here and still has no dark mode',
  'Group project: one person works, four people say “bro, solid”',
];

export const LIVE_LINES: string[] = ['Is the mic on? The mic is always on', 'Came for the fest, stayed for the free pens', 'Somebody tell the DJ that this is a library', 'Front row here. Cannot see a thing'];

/**
 * Days and hour give the start, and the length is added to that. The warm-up with days -1, hour 18
 * and lasts 400 began yesterday at six in the evening and goes on for more than sixteen days,
 * which keeps it running however late in the day the town is filled.
 */
interface PageEvent {
  title: string;
  venue: string;
  mode: 'online' | 'offline' | 'hybrid';
  /** From today, and the hour in India. */
  days: number;
  hour: number;
  /** Hours. */
  lasts: number;
  capacity: number;
  /**
   * The scenes used below are also keys of the photo captions in captions.ts. The type is a plain
   * string, so the compiler won't notice a misspelt one.
   */
  scene: string;
}

/** At the first college of the town something is always on. */
export const COLLEGE_EVENTS: PageEvent[] = [
  { title: 'Fest warm-up: worst dancer wins', venue: 'Open air theatre', mode: 'hybrid', days: -1, hour: 18, lasts: 400, capacity: 0, scene: 'tapri' },
  { title: 'Open mic: things my roommate said', venue: 'Hostel C common room', mode: 'offline', days: 2, hour: 19, lasts: 3, capacity: 40, scene: 'noodles' },
  { title: 'How to write a resume about nothing', venue: '', mode: 'online', days: 1, hour: 18, lasts: 2, capacity: 0, scene: 'call' },
];

/**
 * CSE stands here twice on purpose of weight: an even pick from the seven entries gives it 2 times
 * in 7, and each other department once in 7.
 */
export const DEPARTMENTS = ['CSE', 'CSE', 'Mech', 'ECE', 'Design', 'Commerce', 'Arts'];

/** Pictures that say it all, and what they say. */
export const COLLEGE_MEMES: [scene: string, words: string][] = [
  ['noodles', 'Hostel kitchen, 2 am: Michelin stars: 0. Survivors: 4'],
  ['call', 'Online class. Camera off. Student also off'],
  ['lift', 'Lift for staff only. Staff takes the stairs'],
  ['chat', 'Class group: 214 messages. Notes shared: 0'],
  ['selfie', 'Study group, five minutes in'],
];
