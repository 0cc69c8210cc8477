import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { F } from '@/ui/tokens';
import { ChannelIcon } from '../ChannelIcon';
import { type PickedPhoto, pickChannelPhoto } from './channelPhoto';
import type { GroupKind } from './groupKinds';
import { IconChoices } from './IconChoices';

interface GroupPictureProps {
  type: GroupKind;
  icon: string;
  photo: PickedPhoto | null;
  onIcon: (icon: string) => void;
  onPhoto: (photo: PickedPhoto | null) => void;
}

const SIZE = 104;

/** How the group will look in lists: a photo, else one of a few emoji. */
export function GroupPicture({ type, icon, photo, onIcon, onPhoto }: GroupPictureProps) {
  const styles = useStyles();
  const { textInverse } = useColors();

  const pick = async () => {
    try {
      const picked = await pickChannelPhoto();
      if (picked) onPhoto(picked);
    } catch (error) {
      haptic.error();
      toast.err(failureText(error, 'Could not use that photo'));
    }
  };

  return (
    <View style={styles.block}>
      <PressScale role="button" aria-label={photo ? 'Change the group photo' : 'Add a group photo'} onPress={() => void pick()}>
        <ChannelIcon c={{ id: '', type, icon, photo_url: photo?.uri ?? null }} size={SIZE} />
        <View style={styles.camera}>
          <Icon name="camera" size={18} color={textInverse} />
        </View>
      </PressScale>
      {photo ? (
        <Pressable role="button" hitSlop={12} onPress={() => onPhoto(null)}>
          <Text style={styles.back}>Use an emoji instead</Text>
        </Pressable>
      ) : (
        <IconChoices value={icon} onChange={onIcon} />
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  block: { alignItems: 'center', gap: 14, paddingTop: 8 },
  camera: {
    position: 'absolute',
    right: -2,
    bottom: -2,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 3,
    borderColor: c.bg,
    borderRadius: 18,
    backgroundColor: c.text,
  },
  back: { fontFamily: F.bold, fontSize: 15, color: c.link },
}));
