/*
 * Checks the line of text that each settings section gets for small profiles and sets of
 * preferences. The helper fills in whatever a test leaves out, so a test names just the values it
 * is about.
 */
import { toMe } from '@/core/records/profile';
import { sectionSummaries } from './sectionSummaries';

/**
 * Without `me` the profile is null; with it, the partial record goes through toMe first. Changed
 * preferences are spread last, so they win over the defaults.
 */
const summaries = (change: { me?: object; prefs?: object; areas?: object } = {}) =>
  sectionSummaries({
    me: change.me ? toMe({ ...change.me }) : null,
    prefs: { soundEffects: true, hypeVoice: true, chatSounds: true, autoplay: 'always', haptics: true, reduceMotion: false, ...change.prefs },
    mode: 'system',
    areas: { ...change.areas },
  });

test('before the own profile is there, each section says what it is for', () => {
  expect(summaries()).toMatchObject({
    profile: 'Photo, bio and roast topics',
    about: 'Birthday, languages, city',
    account: 'Sign out, delete account',
    privacy: expect.stringMatching(/^City hidden/),
    appearance: 'Match system',
  });
});

test('a profile in a line each', () => {
  expect(summaries({ me: { bio: ' Two\n lines  of me', birth_date: '2004-02-29', languages: ['hi'] } })).toMatchObject({
    profile: 'Two lines of me',
    about: 'Birthday set · 1 language',
  });
  expect(summaries({ me: { languages: ['hi', 'en'], city: 'Pune' } }).about).toBe('2 languages · Pune');
});

test('switches, and those of other areas only once they are there', () => {
  const prefs = { soundEffects: false, autoplay: 'wifi', reduceMotion: true };
  // hypeVoice is true in the defaults, yet the sound line leaves it out: the preference alone is
  // not enough, its area must be there too.
  expect(summaries({ prefs })).toMatchObject({ sound: 'Sounds off', chat: 'Autoplay on Wi-Fi', feel: 'Haptics on · Reduced motion' });
  expect(summaries({ prefs, areas: { sampleHypeVoice: () => {}, chatSounds: true } })).toMatchObject({
    sound: 'Sounds off · Hype voice on',
    chat: 'Chat sounds on · Autoplay on Wi-Fi',
  });
});
