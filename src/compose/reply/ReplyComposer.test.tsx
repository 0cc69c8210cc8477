/*
 * Drives the reply composer the way a user would, by labels, sheet options and the back key, and
 * checks what is shown, toasted and submitted. The upload and the photo picker are mocked, while
 * the media hook, the sheet queue and the toasts are real. Timers are fake, so pending work moves
 * on only when a test lets it, mostly through settled().
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import type { CommentMedia } from '@/core/records/comment';
import { Api } from '@/core/rest/Api';
import { onPhone } from '@/ui/onPhone';
import { useSheetQueue } from '@/ui/layers/sheetQueue';
import { useToasts } from '@/ui/layers/toastStore';
import type { MediaDraft } from '../uploads/mediaDraft';
import { ReplyComposer } from './ReplyComposer';

// Jest lifts these mocks above the imports, so the composer already gets them when it loads.
jest.mock('../uploads/uploadDraft', () => ({ uploadDraft: jest.fn() }));
jest.mock('../uploads/pickPostMedia', () => ({ pickPostMedia: jest.fn() }));
/**
 * The same mock functions that the composer's code calls, fetched here so that tests can set their
 * answers.
 */
const { uploadDraft } = jest.requireMock('../uploads/uploadDraft');
const { pickPostMedia } = jest.requireMock('../uploads/pickPostMedia');

const submit = jest.fn<Promise<boolean>, [CommentMedia[]]>();
const gif = { id: 'g', title: 'Chai?', url: 'https://media.giphy.com/g.gif', preview: 'https://media.giphy.com/p.gif', still: '', width: 0, height: 0 };
jest.spyOn(Api, 'gifs').mockResolvedValue({ configured: true, items: [gif] });
/**
 * Runs timers due within 10 ms and lets promises resolve inside act, so that the state they set is
 * rendered.
 */
const settled = () => act(() => jest.advanceTimersByTimeAsync(10));
const isReady = () => !screen.getByLabelText('Post reply').props.accessibilityState?.disabled;

/**
 * Words and caret belong to the composer's owner, so a stateful one is needed for an inserted
 * emoji to show up in the field.
 */
function Owner() {
  const [text, setText] = useState('');
  const [caret, setCaret] = useState(0);
  return (
    <ReplyComposer text={text} onChangeText={setText} caret={caret} onCaret={setCaret} max={500} meAvatar={{ seed: 'me', url: null }} sending={false} onSubmit={submit} />
  );
}

async function addPhotos(...names: string[]) {
  pickPostMedia.mockResolvedValue(names.map((uri) => ({ key: uri, type: 'image', uri })));
  await fireEvent.press(screen.getByLabelText(/^Add photos/));
  // The newest request is the sheet just opened; its first option is the photo library.
  const request = useSheetQueue.getState().requests.at(-1)!;
  await act(async () => {
    if (request.kind === 'actions') await request.data.options[0]!.onPress();
  });
  await settled();
}

beforeEach(async () => {
  jest.useFakeTimers();
  // Forgets past calls but keeps implementations, so the GIF answer set above still holds.
  jest.clearAllMocks();
  // The uploaded address equals the local one, so a photo named 'a' is expected as url 'a'.
  uploadDraft.mockImplementation(async ({ uri }: MediaDraft) => ({ type: 'image', url: uri }));
  await onPhone(<Owner />);
});

test('a reply waits until every photo is up; a failed one can be tried again', async () => {
  expect(isReady()).toBe(false);
  // Only the first upload, that of 'a', is rejected; 'b' and the retry get the usual answer.
  uploadDraft.mockRejectedValueOnce(new Error('Too big'));
  await addPhotos('a', 'b');
  expect(useToasts.getState().list.at(-1)?.text).toBe('Too big');
  expect(isReady()).toBe(false);
  await fireEvent.press(screen.getByLabelText('Upload failed, tap to retry'));
  await settled();
  expect(uploadDraft.mock.calls.map(([{ uri }]: [MediaDraft]) => uri)).toEqual(['a', 'b', 'a']);

  // An answer of false means that the reply did not go out, so both photos must stay.
  submit.mockResolvedValueOnce(false);
  await fireEvent.press(screen.getByLabelText('Post reply'));
  expect(screen.getAllByLabelText('Remove photo')).toHaveLength(2);
  submit.mockResolvedValueOnce(true);
  await fireEvent.press(screen.getByLabelText('Post reply'));
  await settled();
  expect(submit).toHaveBeenLastCalledWith([{ type: 'image', url: 'a' }, { type: 'image', url: 'b' }]);
  expect(screen.queryByLabelText('Remove photo')).toBeNull();
});

test('four photos at most, and a GIF takes their place', async () => {
  await addPhotos('a', 'b');
  // Two are in and four are offered, more than the room that is left: 'c' and 'd' fit, 'e' and 'f'
  // are dropped.
  await addPhotos('c', 'd', 'e', 'f');
  expect(screen.getAllByLabelText('Remove photo')).toHaveLength(4);
  await fireEvent.press(screen.getByLabelText('Add photos, 4 of 4'));
  expect(useToasts.getState().list.at(-1)?.text).toBe('Up to 4 photos per reply');

  await fireEvent.press(screen.getByLabelText('GIF'));
  await settled();
  await fireEvent.press(screen.getByLabelText('Chai?'));
  expect(screen.queryByLabelText('Remove photo')).toBeNull();
  submit.mockResolvedValueOnce(true);
  await fireEvent.press(screen.getByLabelText('Post reply'));
  // The GIF's width and height are 0, so neither goes along.
  expect(submit).toHaveBeenCalledWith([{ type: 'gif', url: gif.url }]);
});

test('back puts the emoji away and keeps the words', async () => {
  await fireEvent.press(screen.getByLabelText('Emoji'));
  await fireEvent.press(screen.getByLabelText('Insert 😀'));
  // The event by which React Native reports the back key on Android.
  await act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByLabelText('Insert 😀')).toBeNull();
  expect(screen.getByLabelText('Reply text').props.value).toBe('😀');
});
