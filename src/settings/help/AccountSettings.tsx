/*
 * Lays out the account page: who is signed in, then the ways to leave. Signing out is handled
 * here, while deletion is handed to a screen of its own. The rows stand even when me is missing,
 * with 'roaster' and 'No email' as fallbacks.
 */
import { useSession } from '@/core/session/SessionProvider';
import { SettingsPage } from '@/nav/SettingsPage';
import { pushOnce } from '@/nav/pushOnce';
import { Group } from '@/ui/Group';
import { haptic } from '@/ui/touch/haptic';
import { sheet } from '@/ui/layers/sheet';
import { Divider } from '../Divider';
import { InfoRow } from '../InfoRow';
import { NavRow } from '../NavRow';

export function AccountSettings() {
  const { me, signOut } = useSession();
  const leave = async () => {
    const sure = await sheet.confirm({
      title: 'Sign out?',
      message: 'You can sign back in any time with the same email.',
      confirmLabel: 'Sign out',
    });
    // Backing out of the sheet ends here, with the session untouched.
    if (!sure) return;
    // Felt at once on the confirmed choice, before the wait for signOut.
    haptic.thud();
    await signOut();
  };
  return (
    <SettingsPage title="Account" subtitle={me?.email ?? undefined}>
      <Group title="SIGNED IN AS">
        <InfoRow icon="user" title={`@${me?.username || 'roaster'}`} sub="Username" />
        <Divider />
        <InfoRow icon="mail" title={me?.email || 'No email'} sub="Sign-in email" />
      </Group>
      <Group delay={30}>
        <NavRow icon="log-out" title="Sign out" onPress={() => void leave()} />
        <Divider />
        <NavRow icon="trash" title="Delete account" danger onPress={() => pushOnce('/settings/delete-account')} />
      </Group>
    </SettingsPage>
  );
}
