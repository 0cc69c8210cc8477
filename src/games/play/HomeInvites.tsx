import { InviteInbox } from '@/games/rooms/invites/InviteInbox';
import { useTheme } from '@/ui/theme';

/** Friends who wait in a room, among Home's shelves. */
export const HomeInvites = () => <InviteInbox tone={useTheme().isDark ? 'dark' : 'light'} style={{ marginHorizontal: 16, marginBottom: 24 }} />;
