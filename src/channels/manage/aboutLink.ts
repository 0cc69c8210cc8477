import type { InviteLink } from '../channelRecords';

/** How a link lets people in, how often it did, and until when. */
export function aboutLink({ isDefault, skipApproval, uses, maxUses, expiresAt }: InviteLink): string {
  const way = isDefault ? 'Default link (in-app invites)' : skipApproval ? 'Skips approval' : 'Needs approval';
  const used = `${uses}${maxUses === null ? '' : `/${maxUses}`} used`;
  const end = expiresAt && `expires ${new Date(expiresAt).toLocaleDateString()}`;
  return [way, used, end].filter(Boolean).join(' · ');
}
