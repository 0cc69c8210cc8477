import { b64Bytes, IMAGE_MAX_BYTES, UPLOAD_MIME, UPLOAD_SAVE_FORMAT } from '@/compose/imageSpecs';
import { type Crop, renderPicture, type RenderedPicture } from '@/platform/imageTools';
import { pickPhotos } from '@/platform/photos';
import { ChannelsApi } from '../ChannelsApi';

/** A square picture for a group, ready to be sent. */
export interface PickedPhoto {
  /** For the preview. */
  uri: string;
  /** In base64, as is `thumb`, which may be empty. */
  data: string;
  thumb: string;
  mime: string;
}

const SIDE = 512;
const THUMB = 128;
const QUALITIES = [0.8, 0.65, 0.5];
const THUMB_QUALITY = 0.75;

function centreSquare(width: number, height: number): Crop | undefined {
  if (!width || !height || width === height) return undefined;
  const side = Math.min(width, height);
  return { originX: Math.floor((width - side) / 2), originY: Math.floor((height - side) / 2), width: side, height: side };
}

async function encode(picture: RenderedPicture) {
  let saved = { uri: '', base64: '' };
  for (const quality of QUALITIES) {
    saved = await picture.saveWithBase64(UPLOAD_SAVE_FORMAT, quality);
    if (b64Bytes(saved.base64) <= IMAGE_MAX_BYTES) break;
  }
  if (!saved.base64) throw new Error('That photo is too big.');
  return saved;
}

/** Null when the user cancels. What goes wrong is said in words for the user. */
export async function pickChannelPhoto(): Promise<PickedPhoto | null> {
  const [photo] = await pickPhotos({ aspect: [1, 1] });
  if (!photo) return null;
  const crop = centreSquare(photo.width, photo.height);
  const picture = await renderPicture(photo.uri, { crop, resize: { width: SIDE, height: SIDE } });
  const { uri, base64: data } = await encode(picture).finally(() => picture.release());
  const small = await renderPicture(uri, { resize: { width: THUMB, height: THUMB } });
  const { base64: thumb } = await small.saveWithBase64(UPLOAD_SAVE_FORMAT, THUMB_QUALITY).finally(() => small.release());
  return { uri, data, thumb, mime: UPLOAD_MIME };
}

export const uploadChannelPhoto = async (channelId: string, { data, thumb, mime }: PickedPhoto): Promise<string | null> =>
  (await ChannelsApi.uploadPhoto(channelId, data, thumb || undefined, mime)).url;
