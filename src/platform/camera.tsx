import { Camera, CameraView } from 'expo-camera';
import type { StyleProp, ViewStyle } from 'react-native';
import type { Permission } from './permission';

export type LiveCameraProps = {
  style?: StyleProp<ViewStyle>;
  facing?: 'front' | 'back';
  /** The text of each QR code that comes into view. */
  onCode?: (text: string) => void;
  /** The camera could not be opened. */
  onError?: () => void;
};

export const cameraPermission = (): Promise<Permission> => Camera.getCameraPermissionsAsync();
export const askCamera = (): Promise<Permission> => Camera.requestCameraPermissionsAsync();

/** False where a camera's picture can't be searched for codes: the screen then offers typing. */
export const canScanCodes: boolean = true;

/** What the camera sees, live. */
export const LiveCamera = ({ style, facing = 'back', onCode, onError }: LiveCameraProps) => (
  <CameraView
    style={style}
    facing={facing}
    barcodeScannerSettings={{ barcodeTypes: ['qr'] }}
    onBarcodeScanned={onCode && (({ data }) => onCode(data))}
    onMountError={onError}
  />
);
