/*
 * Takes a piece of writing through both steps before posting: whatIsMissing names the first thing
 * lacking, and newPost builds what is sent. The states come from createWriting, so whatever a case
 * doesn't set has the store's own starting value.
 */
import type { PostMedia } from '@/core/records/post';
import { newPost, whatIsMissing } from './newPost';
import { createWriting, type Writing } from './writing';

const photo: PostMedia = { type: 'image', url: 'https://x/1' };
const film: PostMedia = { type: 'video', url: 'https://x/2' };
const written = (changes: Partial<Writing>) => createWriting(changes).getState();
const to = { communityId: 'c', quotedPostId: 'q' };

// Letters are counted after trimming, so " ok " has 2 of the 3 needed. A photo makes up for
// missing words, but never for a missing poll question. "Haan" and " haan" count as one option.
test.each([
  ['two letters', { text: ' ok ' }, [], 'Write at least a few words.'],
  ['two letters and a photo', { text: 'ok' }, [photo], undefined],
  ['three letters', { text: ' yaa ' }, [], undefined],
  ['a poll without a question', { kind: 'poll', options: ['a', 'b'] }, [photo], 'Ask your poll question first.'],
  ['a poll with one answer twice', { kind: 'poll', text: 'Chai?', options: ['Haan', ' haan', ''] }, [], 'Add at least 2 different options.'],
  ['a poll', { kind: 'poll', text: 'Chai?', options: ['Haan', '', 'Nahi'] }, [], undefined],
] as [string, Partial<Writing>, PostMedia[], string | undefined][])('%s', (_, changes, media, complaint) => {
  expect(whatIsMissing(written(changes), media)?.[0]).toBe(complaint);
});

test('what goes out with each kind', () => {
  // Blank text leaves content out altogether instead of sending it empty.
  expect(newPost(written({ text: ' ' }), [photo], to)).toEqual({ quotedPostId: 'q', communityId: 'c', type: 'roast', tags: [], media: [photo] });
  // A post of kind text takes the type of its first medium, so the film makes it a video.
  expect(newPost(written({ kind: 'text', text: ' Yaar ', topics: ['exams'] }), [film], { communityId: 'c', entities: ['e'] })).toEqual({
    communityId: 'c',
    type: 'video',
    content: 'Yaar',
    tags: ['exams'],
    media: [film],
    entities: ['e'],
  });
  // The photo and the quote are handed in and must both be gone from a poll. Of two equal options
  // the first spelling stays, trimmed.
  expect(newPost(written({ kind: 'poll', text: 'Chai?', options: ['Haan ', 'haan', 'Nahi'] }), [photo], to)).toEqual({
    communityId: 'c',
    type: 'poll',
    content: 'Chai?',
    tags: [],
    pollOptions: ['Haan', 'Nahi'],
  });
});

test('a removed link card stays off until the first link is another one', () => {
  const dismissedLink = 'https://chai.example/a';
  const post = (text: string) => newPost(written({ text, dismissedLink }), [], to);
  expect(post('See https://chai.example/a')).toHaveProperty('linkPreview', false);
  // The key has to be absent, not true: newPost only ever sends linkPreview to switch the card
  // off.
  expect(post('See https://chai.example/b')).not.toHaveProperty('linkPreview');
});
