/*
 * Renders an avatar and looks for the chosen face's tint in the tree, once without a mascot and
 * once with one.
 */
import { localAvatar } from '@/art/avatars/avatars';
import { avatarFor } from '@/core/rest/avatarFor';
import { onPhone } from '@/ui/onPhone';
import { PlayerAvatar } from './PlayerAvatar';

test.each([null, '03-grinning'])('whoever chose a ready-made face has it on the card, whatever their name and their seat’s mascot: %s', async (mascot) => {
  const photo = avatarFor('Sana');
  // `name` and `photo` differ on purpose: the tint must come from the photo.
  const { toJSON } = await onPhone(<PlayerAvatar name="tina" photo={photo} mascot={mascot} size={40} ring="#000" k={1} />);
  expect(JSON.stringify(toJSON())).toContain(localAvatar('Sana')!.tint);
});
