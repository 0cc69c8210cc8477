import { blobBase64 } from './blobBase64';

/** A browser's local files are blobs in memory, reached by an address of their own. */
async function load(uri: string): Promise<Blob> {
  const response = await fetch(uri);
  if (!response.ok) throw new Error(`The download failed (${response.status}).`);
  return response.blob();
}

export const fileSize = (uri: string): Promise<number | null> =>
  load(uri).then(
    ({ size }) => size,
    () => null,
  );

export const readBase64 = async (uri: string): Promise<string> => blobBase64(await load(uri));

/** The file itself: a blob's address ends with the page. */
export async function lastingUri(uri: string): Promise<string> {
  const blob = await load(uri);
  return `data:${blob.type};base64,${await blobBase64(blob)}`;
}

export const downloadFile = async (url: string, _folder: string, _name: string): Promise<string> =>
  URL.createObjectURL(await load(url));

/** What a browser shares is handed over whole. */
export const placeInCache = async (uri: string, _folder: string, _name: string, _keptMs: number): Promise<string> => uri;

export async function deleteFile(uri: string): Promise<void> {
  if (uri.startsWith('blob:')) URL.revokeObjectURL(uri);
}
