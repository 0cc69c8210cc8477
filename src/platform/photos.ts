import * as Picker from 'expo-image-picker';
import type { Permission } from './permission';

export type Picked = {
  type: 'image' | 'video';
  uri: string;
  /** In pixels, 0 where the picker didn't tell. */
  width: number;
  height: number;
  fileSize?: number;
  durationMs?: number;
  mime?: string;
};

export type PickOptions = {
  /** 1 by default. */
  limit?: number;
  /** Offers videos beside the photos. */
  videos?: boolean;
  longestVideoMs?: number;
  /** Lets the user cut out this shape, width to height, where the picker can. */
  aspect?: [number, number];
};

const toPicked = (asset: Picker.ImagePickerAsset): Picked => ({
  type: asset.type === 'video' ? 'video' : 'image',
  uri: asset.uri,
  width: asset.width,
  height: asset.height,
  fileSize: asset.fileSize,
  durationMs: asset.duration ?? undefined,
  mime: asset.mimeType,
});

/** Other phones don't play everything that an iPhone films. */
const PLAYABLE = {
  preferredAssetRepresentationMode: Picker.UIImagePickerPreferredAssetRepresentationMode.Compatible,
  videoQuality: Picker.UIImagePickerControllerQualityType.Medium,
};

const picked = ({ assets }: Picker.ImagePickerResult) => (assets ?? []).map(toPicked);

const pick = async (mediaTypes: Picker.MediaType[], { limit = 1, longestVideoMs, aspect }: PickOptions) =>
  picked(
    await Picker.launchImageLibraryAsync({
      mediaTypes,
      allowsMultipleSelection: limit > 1,
      selectionLimit: Math.max(1, limit),
      orderedSelection: true,
      allowsEditing: aspect !== undefined,
      aspect,
      quality: 1,
      exif: false,
      videoMaxDuration: longestVideoMs && longestVideoMs / 1000,
      ...(mediaTypes.includes('videos') && PLAYABLE),
    }),
  );

/** The system's own picker, which needs no permission; empty when the user cancels. */
export const pickPhotos = (options: PickOptions = {}): Promise<Picked[]> =>
  pick(options.videos ? ['images', 'videos'] : ['images'], options);

export const photoCameraPermission = (): Promise<Permission> => Picker.getCameraPermissionsAsync();
export const askPhotoCamera = (): Promise<Permission> => Picker.requestCameraPermissionsAsync();

/** The system's camera, after permission; null when the user cancels. */
export async function takePhoto(facing: 'front' | 'back' = 'back'): Promise<Picked | null> {
  const cameraType = facing as Picker.CameraType;
  const result = await Picker.launchCameraAsync({ mediaTypes: ['images'], quality: 1, exif: false, cameraType });
  return picked(result)[0] ?? null;
}
