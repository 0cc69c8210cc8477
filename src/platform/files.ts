import { Directory, File, Paths } from 'expo-file-system';

/** Bytes, or null when there is no such file. */
export async function fileSize(uri: string): Promise<number | null> {
  const file = new File(uri);
  return file.exists ? file.size : null;
}

export const readBase64 = (uri: string): Promise<string> => new File(uri).base64();

/** An address under which a small local file is still there when the app starts again. */
export const lastingUri = async (uri: string): Promise<string> => uri;

/** Saves an address as a file in a folder of the app's cache, in place of one of that name; gives its local address. */
export async function downloadFile(url: string, folder: string, name: string): Promise<string> {
  const directory = new Directory(Paths.cache, folder);
  directory.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(url, new File(directory, name), { idempotent: true });
  return file.uri;
}

/**
 * Copies a file into a folder of the app's cache, where other apps may still read it after the original has gone; gives the
 * copy's address. What has lain there for longer than `keptMs` goes.
 */
export async function placeInCache(uri: string, folder: string, name: string, keptMs: number): Promise<string> {
  const directory = new Directory(Paths.cache, folder);
  directory.create({ intermediates: true, idempotent: true });
  for (const entry of directory.list()) {
    const changed = entry instanceof File ? entry.info().modificationTime : undefined;
    if (changed === undefined || Date.now() - changed <= keptMs) continue;
    try {
      entry.delete();
    } catch {
      // Another app still holds it; it goes next time.
    }
  }
  const copy = new File(directory, name);
  await new File(uri).copy(copy);
  return copy.uri;
}

/** A file that is already gone is no failure. */
export async function deleteFile(uri: string): Promise<void> {
  const file = new File(uri);
  if (file.exists) file.delete();
}
