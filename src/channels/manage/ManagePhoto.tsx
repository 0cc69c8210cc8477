/*
 * Shows a group's photo and, where it is editable, links to change or remove it. Both go to the
 * server right away and not through a save of the form. The component keeps no photo of its own:
 * it reports the result through onPhoto and draws whatever ch holds, so the parent has to put the
 * new value into ch for it to appear.
 */
import { Pressable, Text, View } from 'react-native';
import { failureText } from '@/core/failureText';
import { haptic } from '@/ui/touch/haptic';
import { makeStyles } from '@/ui/theme';
import { toast } from '@/ui/layers/toastStore';
import { F, minTouch } from '@/ui/tokens';
import { useAlone } from '@/ui/useAlone';
import { ChannelIcon } from '../ChannelIcon';
import type { ChannelInfo } from '../channelRecords';
import { ChannelsApi } from '../ChannelsApi';
import { pickChannelPhoto, uploadChannelPhoto } from '../create/channelPhoto';

interface ManagePhotoProps {
  ch: ChannelInfo;
  /** The one in the form, which may not be saved yet. */
  icon: string;
  editable: boolean;
  /**
   * Gets what the upload returned, or null after a removal, and is called only when the server
   * call succeeded.
   */
  onPhoto: (photo: string | null) => void;
  /**
   * Brackets the upload alone: true once a picture is picked, false when the upload settles.
   * Picking and removing are not reported.
   */
  onBusy: (busy: boolean) => void;
}

/** The group's photo. It is changed at once, apart from the form around it. */
export function ManagePhoto({ ch, icon, editable, onPhoto, onBusy }: ManagePhotoProps) {
  const styles = useStyles();
  const photo = ch.photo_url;
  // One guard for both links, so changing and removing go through the same alone.
  const { alone } = useAlone();

  const changePhoto = async () => {
    try {
      const picked = await pickChannelPhoto();
      // Nothing was picked. This leaves before onBusy(true), so there is no busy state to undo.
      if (!picked) return;
      onBusy(true);
      // The finally sits on the upload itself, so busy is cleared on failure too, and on success
      // before onPhoto hands over the new photo.
      onPhoto(await uploadChannelPhoto(ch.id, picked).finally(() => onBusy(false)));
      haptic.success();
    } catch (error) {
      toast.err(failureText(error, 'Could not upload the photo'));
    }
  };

  const removePhoto = async () => {
    try {
      await ChannelsApi.removePhoto(ch.id);
      onPhoto(null);
    } catch (error) {
      toast.err(failureText(error, 'Could not remove'));
    }
  };

  return (
    <View style={styles.block}>
      <ChannelIcon c={{ id: ch.id, type: ch.type, icon, photo_url: photo }} size={104} />
      {editable && (
        <View style={styles.links}>
          <Pressable role="button" onPress={() => void alone(changePhoto)} style={styles.touch}>
            <Text style={styles.link}>{photo ? 'Change photo' : 'Add photo'}</Text>
          </Pressable>
          {photo && (
            <Pressable role="button" onPress={() => void alone(removePhoto)} style={styles.touch}>
              <Text style={[styles.link, styles.remove]}>Remove</Text>
            </Pressable>
          )}
        </View>
      )}
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  block: { alignItems: 'center' },
  links: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', columnGap: 8 },
  touch: { minHeight: minTouch, justifyContent: 'center', paddingHorizontal: 10 },
  link: { fontFamily: F.bold, fontSize: 15, color: c.link },
  remove: { color: c.danger },
}));
