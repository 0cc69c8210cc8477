/*
 * Ties the avatar's sheet, picker, cropper and draft together. A photo from the camera or library
 * passes through the cropper and `renderAvatar` before its upload starts; a mascot or a removal
 * goes straight to the draft. All of them hand over `refreshMe`, which reloads the user after the
 * change is saved.
 */
import { type ReactElement, useState } from 'react';
import { useSession } from '@/core/session/SessionProvider';
import { haptic } from '@/ui/touch/haptic';
import { AvatarCropper } from './AvatarCropper';
import { AvatarSheet } from './AvatarSheet';
import { chooseFunAvatar, removeAvatarPhoto, renderAvatar, startAvatarUpload, useAvatarDraft } from './avatarPhoto';
import { type PhotoSource, pickAvatarPhoto } from './pickAvatarPhoto';
import { usePhotoCrop } from '@/media/crop/usePhotoCrop';

/** Changes the own avatar. The caller mounts `element`; the upload goes on without it. */
export function useAvatarEditor(): { open: () => void; element: ReactElement } {
  const { me, refreshMe } = useSession();
  const username = me?.username ?? 'roaster';
  // The sheet takes this as the current avatar when it is an https address. A preview of another
  // kind, such as a local file, leaves the stored avatar current there.
  const preview = useAvatarDraft((draft) => draft.preview);
  const [visible, setVisible] = useState(false);
  const { pick, cropper } = usePhotoCrop(renderAvatar, (payload) => startAvatarUpload(payload, refreshMe));

  const close = () => setVisible(false);
  const from = (source: PhotoSource) => () => {
    close();
    pick(() => pickAvatarPhoto(source));
  };
  return {
    open: () => {
      haptic.tap();
      setVisible(true);
    },
    element: (
      <>
        <AvatarSheet
          visible={visible}
          onClose={close}
          username={username}
          current={preview?.startsWith('https:') ? preview : (me?.avatar_url ?? null)}
          onPickSeed={(seed) => {
            close();
            // Not awaited, since a failure is caught inside and told by a toast.
            void chooseFunAvatar(seed, refreshMe);
          }}
          onCamera={from('camera')}
          onLibrary={from('library')}
          onRemove={() => {
            close();
            void removeAvatarPhoto(username, refreshMe);
          }}
        />
        <AvatarCropper {...cropper} />
      </>
    ),
  };
}
