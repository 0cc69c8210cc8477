/*
 * Lets the user pick a cover photo for a plan and uploads it small enough for the server call. The
 * two steps are separate: pickCoverImage yields the local uri and width, which uploadCover then
 * takes. It walks down a ladder of widths and qualities until one result fits the cap, and posts
 * that one.
 */
import { b64Bytes, COVER_LADDER, UPLOAD_MIME, UPLOAD_SAVE_FORMAT } from '@/compose/imageSpecs';
import { libraryAccess } from '@/compose/uploads/libraryAccess';
import { str } from '@/core/records/readers';
import { post } from '@/core/rest/calls';
import { renderPicture } from '@/platform/imageTools';
import { pickPhotos } from '@/platform/photos';
import { planCoverPath } from './planRoutes';

export interface PickedCover {
  uri: string;
  /** 0 where the picker didn't tell. */
  width: number;
}

export interface UploadedCover {
  id: string;
  uri: string;
}

export type CoverStage = 'compressing' | 'uploading';

const COVER_BYTE_CAP = 307_200;

/** Null when the user cancels. */
export async function pickCoverImage(): Promise<PickedCover | null> {
  // Refused access throws a message meant for the user, whereas cancelling quietly returns null.
  if (!(await libraryAccess()).granted) throw new Error('Allow photo access in Settings to add a cover.');
  const [picture] = await pickPhotos({ aspect: [16, 9] });
  return picture ? { uri: picture.uri, width: picture.width } : null;
}

/** Sends a cover as finely as fits. */
export async function uploadCover({ uri, width }: PickedCover, onStage: (stage: CoverStage) => void = () => {}): Promise<UploadedCover> {
  onStage('compressing');
  for (const rung of COVER_LADDER) {
    // Pictures are only ever shrunk. A width of 0 never exceeds the rung's, so then the quality
    // alone changes from rung to rung.
    const picture = await renderPicture(uri, { resize: width > rung.width ? { width: rung.width } : undefined });
    try {
      const saved = await picture.saveWithBase64(UPLOAD_SAVE_FORMAT, rung.quality);
      // An oversized result moves on to the next rung. A failed upload does not: its error leaves
      // the loop and reaches the caller.
      if (!saved.base64 || b64Bytes(saved.base64) > COVER_BYTE_CAP) continue;
      onStage('uploading');
      const { id } = await post(planCoverPath(), { contentType: UPLOAD_MIME, data: saved.base64 });
      return { id: str(id), uri: saved.uri };
    } finally {
      // Runs on continue, return and throw alike, so a rendered picture isn't held while the next
      // one is made.
      picture.release();
    }
  }
  throw new Error('That photo is too big even after compressing. Try another one.');
}
