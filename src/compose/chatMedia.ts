/*
 * Gets pictures, GIFs, stickers and voice notes from this phone to the server and returns them in
 * the one shape that a chat message carries. Each picture path first decides between compressing
 * and sending the bytes as they are, then meets the others in uploadOrKeep, which puts the
 * server's url in place of the local one. When that upload fails in a way that may pass, the
 * result still comes back, with a file on this phone as its mediaUrl, and uploadKept is what
 * uploads it later. Voice notes have no such fallback: their failures reach the caller.
 */
import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import type { ChatMediaUpload as Upload } from '@/core/rest/apiChats';
import { mayRecover } from '@/core/rest/recovery';
import { fileSize, lastingUri, readBase64 } from '@/platform/files';
import { askPhotoCamera, pickPhotos, takePhoto } from '@/platform/photos';
import { b64Bytes, IMAGE_MAX_BYTES, UPLOAD_MIME } from './imageSpecs';
import { pasteImage } from './pasteImage';
import { userTrigger } from './pasteRules';
import { compressImage } from './uploads/compressImage';
import { libraryAccess } from './uploads/libraryAccess';
import { measurePicture } from './uploads/measurePicture';

export { clipboardMayHaveImage as clipboardHasImage } from './pasteImage';

/** An upload that a chat message can carry. */
export interface ChatMediaUpload {
  /** A file on this phone when the line held it up: the chat uploads it once it sends it again. */
  mediaUrl: string;
  mediaType: 'image' | 'gif' | 'sticker' | 'audio';
  /** A picture's size where it is known, a voice note's length, what a GIF is called. */
  meta: { width?: number; height?: number; durationMs?: number; title?: string; still?: string };
}

interface PictureSize {
  width?: number;
  height?: number;
}

/**
 * 1024 × 1024. A note of exactly this size still passes; one byte more is refused.
 */
const MAX_VOICE_NOTE_BYTES = 1_048_576;

/**
 * An unknown size and a size of 0 both count as not small, so such a picture is compressed rather
 * than sent as it is.
 */
const isSmall = (bytes: number | null | undefined) => !!bytes && bytes <= IMAGE_MAX_BYTES;

type PictureFile = Pick<Upload, 'kind' | 'data' | 'contentType'>;

async function upload(media: ChatMediaUpload, file: PictureFile): Promise<ChatMediaUpload> {
  const { width, height } = media.meta;
  const { url } = await Api.uploadChatMedia({ ...file, width, height });
  return { ...media, mediaUrl: url };
}

async function uploadOrKeep(media: ChatMediaUpload, file: PictureFile): Promise<ChatMediaUpload> {
  try {
    return await upload(media, file);
  } catch (failure) {
    // A failure that trying again can't mend goes to the caller; keeping the file would only hold
    // up a message that can't be sent.
    if (!mayRecover(failure)) throw failure;
    const { mediaUrl } = media;
    // If no lasting copy can be made, the present uri is kept, so the message still has something
    // to upload from.
    return { ...media, mediaUrl: await lastingUri(mediaUrl).catch(() => mediaUrl) };
  }
}

async function uploadEncoded(from: string, size: PictureSize, mediaType: 'image' | 'sticker'): Promise<ChatMediaUpload> {
  // The size is taken from the compressed file, not from the arguments, so that uri, bytes and
  // measurements describe the same picture.
  const { uri, base64, mime, width, height } = await compressImage(from, size.width, size.height);
  return uploadOrKeep({ mediaUrl: uri, mediaType, meta: { width, height } }, { kind: 'image', data: base64, contentType: mime });
}

/** GIFs and stickers would lose their movement or their outline. */
async function uploadUnchanged(
  uri: string,
  contentType: string,
  size: PictureSize,
  mediaType: 'gif' | 'sticker',
): Promise<ChatMediaUpload> {
  // The kind sent to the server is not the mediaType: a WebP sticker goes out as kind 'gif' with
  // mediaType 'sticker', a PNG sticker as kind 'image'.
  const kind = contentType === 'image/png' ? 'image' : 'gif';
  return uploadOrKeep({ mediaUrl: uri, mediaType, meta: size }, { kind, data: await readBase64(uri), contentType });
}

export const uploadImageUri = (uri: string, width?: number, height?: number): Promise<ChatMediaUpload> =>
  uploadEncoded(uri, { width, height }, 'image');

async function pickOne(source: 'camera' | 'library') {
  if (source === 'camera') {
    if (!(await askPhotoCamera()).granted) throw new Error('Allow camera access in Settings to send photos.');
    return takePhoto();
  }
  if (!(await libraryAccess()).granted) throw new Error('Allow photo access in Settings to send photos.');
  // An empty pick becomes null, which pickAndUploadImage passes on as a change of mind.
  return (await pickPhotos())[0] ?? null;
}

/** Null when the user changes their mind. */
export async function pickAndUploadImage(source: 'camera' | 'library'): Promise<ChatMediaUpload | null> {
  const picture = await pickOne(source);
  if (!picture) return null;
  const { uri, width, height, mime, fileSize: bytes } = picture;
  // A GIF that is too big, or whose size is unknown, takes the other way and is sent as a
  // compressed 'image'.
  return mime === 'image/gif' && isSmall(bytes)
    ? uploadUnchanged(uri, mime, { width, height }, 'gif')
    : uploadImageUri(uri, width, height);
}

/** What the keyboard or a paste handed over: a photo, a GIF or a sticker. */
export async function uploadReceivedContent(content: { uri: string; type: string; fileSize?: number }): Promise<ChatMediaUpload> {
  const { uri } = content;
  const type = content.type.toLowerCase();
  if (!type.startsWith('image/')) throw new Error('Only images, GIFs and stickers can be sent here.');
  // The file is measured only when the sender gave no size. If that fails too, null counts as not
  // small.
  const small = isSmall(content.fileSize ?? (await fileSize(uri).catch(() => null)));
  // A picture that can't be measured is still sent, just without width and height.
  const size: PictureSize = await measurePicture(uri).catch(() => ({}));
  if (small && type === 'image/gif') return uploadUnchanged(uri, type, size, 'gif');
  if (small && type === 'image/webp') return uploadUnchanged(uri, type, size, 'sticker');
  if (small && type === 'image/png') {
    // WebP can hold transparency, so a PNG sticker may be compressed into it; with another upload
    // format it goes out as it is.
    return UPLOAD_MIME === 'image/webp' ? uploadEncoded(uri, size, 'sticker') : uploadUnchanged(uri, type, size, 'sticker');
  }
  return uploadEncoded(uri, size, 'image');
}

export async function uploadVoiceNote(uri: string, durationMs: number): Promise<ChatMediaUpload> {
  const data = await readBase64(uri);
  if (b64Bytes(data) > MAX_VOICE_NOTE_BYTES) throw new ApiError(413, 'Voice note too large.');
  const { url, meta } = await Api.uploadChatMedia({ kind: 'audio', data, contentType: 'audio/mp4', durationMs });
  // The server's duration wins when it sends a number; otherwise the caller's stays.
  return { mediaUrl: url, mediaType: 'audio', meta: { durationMs: typeof meta.durationMs === 'number' ? meta.durationMs : durationMs } };
}

/** What a message still carries as a file of this phone. */
export async function uploadKept(media: ChatMediaUpload): Promise<ChatMediaUpload> {
  const { mediaUrl, mediaType, meta } = media;
  if (mediaType === 'audio') return uploadVoiceNote(mediaUrl, meta.durationMs ?? 0);
  const contentType = mediaType === 'gif' ? 'image/gif' : UPLOAD_MIME;
  // This calls upload and not uploadOrKeep, so even a passing failure rejects and the caller still
  // holds the kept message for another try.
  return upload(media, { kind: mediaType === 'image' ? 'image' : 'gif', data: await readBase64(mediaUrl), contentType });
}

/** Called from the press that asks for it. */
export async function pasteAndUploadImage(): Promise<ChatMediaUpload> {
  const picture = await pasteImage(userTrigger('menu'));
  if (!picture) throw new Error('No image or image link on the clipboard');
  return uploadImageUri(picture.uri, picture.width, picture.height);
}
