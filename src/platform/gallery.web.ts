import { GRANTED, type Permission } from './permission';

/** A browser has no gallery: what the user saves lands among the downloads, without being asked for. */
export const galleryPermission = async (_kind: 'photo' | 'video'): Promise<Permission> => GRANTED;
export const askGallery = galleryPermission;

export async function saveToPhoneGallery(uri: string, name: string): Promise<void> {
  const link = document.createElement('a');
  link.href = uri;
  link.download = name;
  link.click();
}
