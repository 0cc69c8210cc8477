import { Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import type { Permission } from './permission';

type Kind = 'photo' | 'video';

/** Permission to add to the phone's gallery, without reading it. */
export const galleryPermission = (kind: Kind): Promise<Permission> => getPermissionsAsync(true, [kind]);
export const askGallery = (kind: Kind): Promise<Permission> => requestPermissionsAsync(true, [kind]);

/** Puts a local file into the gallery. */
export async function saveToPhoneGallery(uri: string, _name: string): Promise<void> {
  await Asset.create(uri);
}
