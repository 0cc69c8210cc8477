/*
 * Turns a draft into the media record of a post. A photo is compressed and sent, then gets a
 * thumbnail and a placeholder hash; a video is checked, its cover is sent, and then the film
 * follows with its trim. These extras may fail without failing the upload, while the main file
 * must succeed. The session is compared after slow steps, so work that began under one sign-in
 * isn't continued under another.
 */
import type { PostMedia } from '@/core/records/post';
import { str } from '@/core/records/readers';
import { ApiError } from '@/core/rest/ApiError';
import { settleWithin } from '@/core/rest/timeouts';
import { sameSession } from '@/core/session/epoch';
import { pickThumbSource } from '@/media/video/posterRules';
import { fileSize, readBase64 } from '@/platform/files';
import { renderPicture, thumbHash } from '@/platform/imageTools';
import { loadCanvas } from '@/platform/loadCanvas';
import { IMAGE_SPECS, type ImageSpec, needsThumb, THUMB_SPEC, UPLOAD_MIME } from '../imageSpecs';
import { postMediaPath } from './composeRoutes';
import { compressImage } from './compressImage';
import { makeMascotCover } from './mascotCover';
import { coverTimeOf, type MediaDraft, needsTrim, VIDEO_MAX, VIDEO_TOO_BIG } from './mediaDraft';
import { postWithProgress } from './postWithProgress';
import { makeVideoPoster } from './videoPictures';

type OnProgress = (fraction: number) => void;
type Picture = { base64: string; width: number; height: number };

const nothing = () => undefined;

const HASH_WAIT_MS = 1500;
/** The cover's part of a video's progress. */
const COVER_SHARE = 0.08;

/**
 * Apart from the address, the answer's fields stay unknown until their types are checked.
 */
interface Uploaded {
  url: string;
  durationMs?: unknown;
  trimStartMs?: unknown;
  trimEndMs?: unknown;
}

async function send(body: object, onProgress?: OnProgress): Promise<Uploaded> {
  const answer = await postWithProgress(postMediaPath(), body, onProgress);
  const url = str(answer.url);
  // A successful answer without an address is useless to the post, so it counts as a server
  // failure.
  if (!url) throw new ApiError(502, 'Upload failed.');
  return { ...answer, url };
}

const sendPicture = async ({ base64, width, height }: Picture, onProgress?: OnProgress): Promise<string> =>
  (await send({ kind: 'image', data: base64, contentType: UPLOAD_MIME, width, height }, onProgress)).url;

async function makeImageThumb(uri: string, width: number): Promise<Picture> {
  const picture = await renderPicture(uri, { resize: { width } });
  try {
    return await picture.saveWithBase64('webp', THUMB_SPEC.quality);
  } finally {
    picture.release();
  }
}

/** A photo never waits long for its placeholder. */
async function thumbhashOf(uri: string): Promise<string | undefined> {
  const hash = await settleWithin(thumbHash(uri), HASH_WAIT_MS, undefined);
  // A hash that came too late, or whose length is outside 10 to 64, is dropped and the photo goes
  // without one.
  return typeof hash === 'string' && hash.length >= 10 && hash.length <= 64 ? hash : undefined;
}

async function uploadPhoto({ uri, width, height }: MediaDraft, onProgress: OnProgress, spec: ImageSpec): Promise<PostMedia> {
  const stillSigned = sameSession();
  const photo = await compressImage(uri, width, height, spec);
  if (!stillSigned()) throw new ApiError(401, 'Sign in to continue.');
  const url = await sendPicture(photo, onProgress);
  // Made from the original file, not from the compressed copy. It is sent without a progress
  // callback, since the photo has already reported 1, and any failure just leaves the thumbnail
  // out.
  const thumb =
    needsThumb(photo.width) && stillSigned()
      ? await makeImageThumb(uri, THUMB_SPEC.width).then(sendPicture).catch(nothing)
      : undefined;
  const th = await thumbhashOf(uri);
  return { type: 'image', url, width: photo.width, height: photo.height, ...(thumb && { thumb }), ...(th && { th }) };
}

async function mascotCover({ width = 0, height = 0 }: MediaDraft): Promise<Picture | null> {
  // The canvas library has to be loaded first, because makeMascotCover gives null when getSkia has
  // nothing.
  await loadCanvas();
  // Only a video known to be wider than tall gets the 720 by 405 cover; square or unknown sizes
  // get the upright default.
  return width && height && width > height ? makeMascotCover(720, 405) : makeMascotCover();
}

/** The address of the picture that stands for the video; nothing when none can be made. */
export async function uploadCover(draft: MediaDraft, onProgress?: OnProgress): Promise<string | undefined> {
  // A frame that can't be made becomes null here, which lets the mascot step in instead of ending
  // the cover.
  const frame = await makeVideoPoster(draft.uri, draft.durationMs, coverTimeOf(draft)).catch(() => null);
  const source = pickThumbSource({ picked: !!frame && draft.coverAt !== undefined, frame: !!frame, mascot: true });
  const cover = source === 'mascot' ? await mascotCover(draft) : frame;
  return cover ? sendPicture(cover, onProgress) : undefined;
}

/**
 * Half a trim is treated as none, so the two ends travel together or not at all.
 */
const trimOf = ({ trimStartMs, trimEndMs }: { [Side in 'trimStartMs' | 'trimEndMs']?: unknown }) =>
  typeof trimStartMs === 'number' && typeof trimEndMs === 'number' ? { trimStartMs, trimEndMs } : undefined;

async function uploadVideo(draft: MediaDraft, onProgress: OnProgress): Promise<PostMedia> {
  const stillSigned = sameSession();
  const { uri, width, height, durationMs } = draft;
  // Measures the file itself, as the draft's fileSize may be missing. This comes before
  // readBase64, so a film known to be too big isn't read into memory.
  if (((await fileSize(uri)) ?? 0) > VIDEO_MAX) throw new Error(VIDEO_TOO_BIG);
  if (needsTrim(draft)) throw new Error('Trim the video to 90 seconds or less.');

  const thumb = await uploadCover(draft, (part) => onProgress(COVER_SHARE * part)).catch(nothing);
  // Needed although sending checks the session too: a sign-out during the cover was swallowed by
  // the catch above, and the film would start under whatever session is current.
  if (!stillSigned()) throw new ApiError(401, 'Sign in to continue.');
  const trim = trimOf(draft);
  const answer = await send(
    { kind: 'video', data: await readBase64(uri), contentType: 'video/mp4', width, height, durationMs, ...trim },
    (part) => onProgress(COVER_SHARE + (1 - COVER_SHARE) * part),
  );
  const length = typeof answer.durationMs === 'number' ? answer.durationMs : durationMs;
  // The server's length and trim win over the draft's. Its trim counts only when both ends are
  // numbers; otherwise the one that was sent is kept.
  return { type: 'video', url: answer.url, width, height, durationMs: length, ...(thumb && { thumb }), ...(trimOf(answer) ?? trim) };
}

/** Uploads a draft as it is now; what comes back goes into the post unchanged. */
export const uploadDraft = (
  draft: MediaDraft,
  onProgress: OnProgress = () => {},
  spec: ImageSpec = IMAGE_SPECS.photo,
): Promise<PostMedia> => (draft.type === 'video' ? uploadVideo(draft, onProgress) : uploadPhoto(draft, onProgress, spec));
