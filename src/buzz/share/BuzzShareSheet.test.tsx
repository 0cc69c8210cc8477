/*
 * Presses the buttons of the share sheet on a phone whose capture, files, gallery and sharing are
 * faked. `mockPhone` sets how large a captured file seems and records what was done with it. The
 * capturing and sharing code between the sheet and those fakes is the real one, so the tests cover
 * its retries, its reuse of a picture and its fallback to text.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { MIN_SHOT_BYTES } from '@/media/cardShots/cardShot';
import { useToasts } from '@/ui/layers/toastStore';
import { onPhone } from '@/ui/onPhone';
import { buildBuzzCard } from './buzzCard';
import { BuzzShareSheet } from './BuzzShareSheet';

/**
 * Jest lifts the mock factories above the imports and lets them use outside variables whose names
 * begin with `mock`.
 */
const mockPhone = { bytes: 0, captured: [] as number[], deleted: 0, saved: 0, texts: [] as string[] };
jest.mock('@/platform/viewCapture', () => ({
  // Notes the height of each capture, which tells both how many there were and in which format.
  captureView: async (_view: unknown, width: number, height: number) => (mockPhone.captured.push(height), { uri: 'file://card.png', width, height }),
}));
jest.mock('@/platform/files', () => ({ fileSize: async () => mockPhone.bytes, deleteFile: async () => mockPhone.deleted++ }));
jest.mock('@/platform/share', () => ({ canShareFiles: async () => false, shareText: async (text: string) => void mockPhone.texts.push(text) }));
jest.mock('@/platform/gallery', () => ({
  galleryPermission: async () => ({ granted: true, canAskAgain: true }),
  saveToPhoneGallery: async () => {
    mockPhone.saved++;
  },
}));

const cardOf = (slug: string) =>
  buildBuzzCard(
    {
      kind: 'entity',
      entity: { slug, name: slug, type: 'food', emoji: null, region: null, image_url: null, cover_url: null, dp_url: null },
      pulse: null,
      rating: null,
    },
    'zoya',
  );
const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
/** Two captures may take so long. */
const wait = (ms = 15_000) => act(() => jest.advanceTimersByTimeAsync(ms));
const onShared = jest.fn();
const show = async (slug: string) => {
  const card = cardOf(slug);
  await onPhone(<BuzzShareSheet card={card} onClose={() => {}} onShared={onShared} />);
  return card;
};

beforeEach(() => {
  jest.useFakeTimers();
  // One byte above the limit, so a capture passes as a real picture unless a test says otherwise.
  Object.assign(mockPhone, { bytes: MIN_SHOT_BYTES + 1, captured: [], deleted: 0, saved: 0, texts: [] });
  onShared.mockClear();
});
afterEach(() => jest.useRealTimers());

test('a card that comes out blank twice goes as words with its link', async () => {
  // A file of exactly the limit still counts as blank.
  mockPhone.bytes = MIN_SHOT_BYTES;
  const { caption } = await show('blank');
  await press('More');
  await wait();
  // Both blank files are deleted, and the caption goes out as text in their place.
  expect(mockPhone).toMatchObject({ captured: [1350, 1350], deleted: 2, texts: [caption] });
  expect(onShared).not.toHaveBeenCalled();
});

test('one thing at a time, and a picture is taken once for all of them', async () => {
  await show('chai');
  await press('Save image');
  // Ignored, because the save is still under way.
  await press('More');
  await wait();
  expect(onShared.mock.calls).toEqual([['save']]);

  await press('More');
  await wait(500);
  expect(useToasts.getState().list.at(-1)?.text).toBe('Sharing is not available on this device.');
  await press('Save image');
  await wait();
  // Two saves from one capture: the second reuses the first picture. Where files can't be shared,
  // no text is sent instead.
  expect(mockPhone).toMatchObject({ captured: [1350], saved: 2, texts: [] });
});

test('a card that is put away while it is drawn opens nothing later', async () => {
  mockPhone.bytes = 0;
  await show('gone');
  await press('Story');
  // Unmounted before the capture has come to an end; the text fallback must not open over whatever
  // is shown next.
  await screen.unmount();
  await wait();
  expect(mockPhone.texts).toEqual([]);
});
