/*
 * Picks photos and videos through a file input that is never added to the page, then has the
 * browser read each file for its size in pixels. Picking and the camera share the same dialog and
 * the same conversion, and differ only in what they ask of the input.
 */
import { GRANTED, type Permission } from './permission';
import type { Picked, PickOptions } from './photos';

/** The browser's own file dialog; empty when the user cancels. */
function chooseFiles(accept: string, { multiple = false, capture }: { multiple?: boolean; capture?: string }): Promise<File[]> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.multiple = multiple;
  if (capture) input.setAttribute('capture', capture);
  return new Promise((resolve) => {
    input.onchange = () => resolve([...(input.files ?? [])]);
    // Without this a cancelled dialog would leave the caller waiting.
    input.oncancel = () => resolve([]);
    input.click();
  });
}

function measureVideo(uri: string): Promise<{ width: number; height: number; durationMs?: number }> {
  const video = document.createElement('video');
  return new Promise((resolve) => {
    video.onloadedmetadata = () =>
      resolve({
        width: video.videoWidth,
        height: video.videoHeight,
        // A film that a browser recorded doesn't say how long it is.
        durationMs: Number.isFinite(video.duration) ? Math.round(video.duration * 1000) : undefined,
      });
    // An unreadable film still counts as picked, with 0 for its unknown size; a rejection here
    // would fail the whole pick.
    video.onerror = () => resolve({ width: 0, height: 0 });
    video.preload = 'metadata';
    // Setting the source starts the loading, so the handlers are in place before it.
    video.src = uri;
  });
}

async function measurePhoto(file: File): Promise<{ width: number; height: number }> {
  try {
    const image = await createImageBitmap(file);
    const { width, height } = image;
    // Frees the decoded pixels at once. The size is read first, because a closed bitmap reports 0
    // by 0.
    image.close();
    return { width, height };
  } catch {
    return { width: 0, height: 0 };
  }
}

async function toPicked(file: File): Promise<Picked> {
  const uri = URL.createObjectURL(file);
  const isVideo = file.type.startsWith('video/');
  const size = isVideo ? await measureVideo(uri) : await measurePhoto(file);
  return { type: isVideo ? 'video' : 'image', uri, ...size, fileSize: file.size, mime: file.type };
}

/**
 * The dialog knows only one file or several: a limit of 1 allows one, any higher limit turns on
 * multiple choice. Files are measured side by side, yet keep their order.
 */
const pick = async (accept: string, { limit = 1 }: PickOptions) =>
  Promise.all((await chooseFiles(accept, { multiple: limit > 1 })).map(toPicked));

export const pickPhotos = (options: PickOptions = {}): Promise<Picked[]> =>
  pick(options.videos ? 'image/*,video/*' : 'image/*', options);

/** A phone's browser opens the camera itself; a computer's offers its files. Neither asks the page for permission. */
export const photoCameraPermission = async (): Promise<Permission> => GRANTED;
export const askPhotoCamera = photoCameraPermission;

export const takePhoto = async (facing: 'front' | 'back' = 'back'): Promise<Picked | null> => {
  // Asks a phone for the camera that faces the user or the one that faces away.
  const [file] = await chooseFiles('image/*', { capture: facing === 'front' ? 'user' : 'environment' });
  return file ? toPicked(file) : null;
};
