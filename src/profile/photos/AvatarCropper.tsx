/*
 * Configures PhotoCropper for square avatars, with a circle as guide.
 */
import { StyleSheet, View } from 'react-native';
import { avatarCropProblem, MAX_ZOOM } from './avatarRules';
import { type CropperKind, type CropperProps, PhotoCropper } from '@/media/crop/PhotoCropper';

const AVATAR: CropperKind = {
  title: 'Move and scale',
  note: 'The circle is how most people see it.',
  ratio: 1,
  maxZoom: MAX_ZOOM,
  doubleTap: { zoom: 2.5, outFrom: 1.5 },
  problem: (photo, { width }) => avatarCropProblem(photo, width),
  // Half the width as radius turns the square into a circle. It takes no touches, so gestures
  // reach what lies below.
  guide: ({ width }) => <View style={[styles.circle, { borderRadius: width / 2 }]} />,
};

/**
 * The cropper asks for its settings per photo; these are the same for each.
 */
const avatar = () => AVATAR;

export const AvatarCropper = (props: CropperProps) => <PhotoCropper kind={avatar} {...props} />;

const styles = StyleSheet.create({
  circle: { ...StyleSheet.absoluteFill, borderWidth: 1.5, borderColor: 'rgba(255,255,255,0.45)', pointerEvents: 'none' },
});
