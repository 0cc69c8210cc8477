import { Api } from '@/core/rest/Api';
import { ApiError } from '@/core/rest/ApiError';
import { fileSize, readBase64 } from '@/platform/files';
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
  mediaUrl: string;
  mediaType: 'image' | 'gif' | 'sticker' | 'audio';
  /** A picture's size where it is known, a voice note's length, what a GIF is called. */
  meta: { width?: number; height?: number; durationMs?: number; title?: string; still?: string };
}

interface PictureSize {
  width?: number;
  height?: number;
}

const MAX_VOICE_NOTE_BYTES = 1_048_576;

const isSmall = (bytes: number | null | undefined) => !!bytes && bytes <= IMAGE_MAX_BYTES;

async function uploadEncoded(uri: string, size: PictureSize, mediaType: 'image' | 'sticker'): Promise<ChatMediaUpload> {
  const { base64, mime, width, height } = await compressImage(uri, size.width, size.height);
  const { url } = await Api.uploadChatMedia({ kind: 'image', data: base64, contentType: mime, width, height });
  return { mediaUrl: url, mediaType, meta: { width, height } };
}

/** GIFs and stickers would lose their movement or their outline. */
async function uploadUnchanged(
  uri: string,
  contentType: string,
  size: PictureSize,
  mediaType: 'gif' | 'sticker',
): Promise<ChatMediaUpload> {
  const kind = contentType === 'image/png' ? 'image' : 'gif';
  const { url } = await Api.uploadChatMedia({ kind, data: await readBase64(uri), contentType, ...size });
  return { mediaUrl: url, mediaType, meta: size };
}

export const uploadImageUri = (uri: string, width?: number, height?: number): Promise<ChatMediaUpload> =>
  uploadEncoded(uri, { width, height }, 'image');

async function pickOne(source: 'camera' | 'library') {
  if (source === 'camera') {
    if (!(await askPhotoCamera()).granted) throw new Error('Allow camera access in Settings to send photos.');
    return takePhoto();
  }
  if (!(await libraryAccess()).granted) throw new Error('Allow photo access in Settings to send photos.');
  return (await pickPhotos())[0] ?? null;
}

/** Null when the user changes their mind. */
export async function pickAndUploadImage(source: 'camera' | 'library'): Promise<ChatMediaUpload | null> {
  const picture = await pickOne(source);
  if (!picture) return null;
  const { uri, width, height, mime, fileSize: bytes } = picture;
  return mime === 'image/gif' && isSmall(bytes)
    ? uploadUnchanged(uri, mime, { width, height }, 'gif')
    : uploadImageUri(uri, width, height);
}

/** What the keyboard or a paste handed over: a photo, a GIF or a sticker. */
export async function uploadReceivedContent(content: { uri: string; type: string; fileSize?: number }): Promise<ChatMediaUpload> {
  const { uri } = content;
  const type = content.type.toLowerCase();
  if (!type.startsWith('image/')) throw new Error('Only images, GIFs and stickers can be sent here.');
  const small = isSmall(content.fileSize ?? (await fileSize(uri).catch(() => null)));
  const size: PictureSize = await measurePicture(uri).catch(() => ({}));
  if (small && type === 'image/gif') return uploadUnchanged(uri, type, size, 'gif');
  if (small && type === 'image/webp') return uploadUnchanged(uri, type, size, 'sticker');
  if (small && type === 'image/png') {
    return UPLOAD_MIME === 'image/webp' ? uploadEncoded(uri, size, 'sticker') : uploadUnchanged(uri, type, size, 'sticker');
  }
  return uploadEncoded(uri, size, 'image');
}

export async function uploadVoiceNote(uri: string, durationMs: number): Promise<ChatMediaUpload> {
  const data = await readBase64(uri);
  if (b64Bytes(data) > MAX_VOICE_NOTE_BYTES) throw new ApiError(413, 'Voice note too large.');
  const { url, meta } = await Api.uploadChatMedia({ kind: 'audio', data, contentType: 'audio/mp4', durationMs });
  return { mediaUrl: url, mediaType: 'audio', meta: { durationMs: typeof meta.durationMs === 'number' ? meta.durationMs : durationMs } };
}

/** Called from the press that asks for it. */
export async function pasteAndUploadImage(): Promise<ChatMediaUpload> {
  const picture = await pasteImage(userTrigger('menu'));
  if (!picture) throw new Error('No image or image link on the clipboard');
  return uploadImageUri(picture.uri, picture.width, picture.height);
}
