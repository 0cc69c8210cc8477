import { Directory, File, Paths } from 'expo-file-system';

/** Bytes, or null when there is no such file. */
export async function fileSize(uri: string): Promise<number | null> {
  const file = new File(uri);
  return file.exists ? file.size : null;
}

export const readBase64 = (uri: string): Promise<string> => new File(uri).base64();

/** Saves an address as a file in a folder of the app's cache, in place of one of that name; gives its local address. */
export async function downloadFile(url: string, folder: string, name: string): Promise<string> {
  const directory = new Directory(Paths.cache, folder);
  directory.create({ intermediates: true, idempotent: true });
  const file = await File.downloadFileAsync(url, new File(directory, name), { idempotent: true });
  return file.uri;
}

/** A file that is already gone is no failure. */
export async function deleteFile(uri: string): Promise<void> {
  const file = new File(uri);
  if (file.exists) file.delete();
}
