/*
 * Shows a switch that opens the consent form when updates are off, and withdraws the consent when
 * they are on. The status is loaded once on mounting, and after that it is replaced only by the
 * server's answer to a change. Both changes run through one function, which handles the waiting,
 * the message and the closing of the form. As the status is never changed ahead of an answer, a
 * failed request leaves the switch as it was.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { failureText } from '@/core/failureText';
import { Group } from '@/ui/Group';
import { liveWords } from '@/ui/liveWords';
import { haptic } from '@/ui/touch/haptic';
import { Divider } from '../Divider';
import { InfoRow } from '../InfoRow';
import { ToggleRow } from '../ToggleRow';
import { OptInForm } from './OptInForm';
import { WhatsAppApi, type WhatsAppOptInStatus } from './WhatsAppApi';

/**
 * Stands in when the status can't be loaded, and hides the section just as a server without
 * updates would.
 */
const UNREACHABLE: WhatsAppOptInStatus = { optedIn: false, phone: null, available: false };

/** Agreeing to updates on WhatsApp, and taking that back. Nothing shows where there are none. */
export function WhatsAppOptIn() {
  // Null until the first answer, so nothing flashes up while loading.
  const [status, setStatus] = useState<WhatsAppOptInStatus | null>(null);
  const [expanded, setExpanded] = useState(false);
  // Held here, not in the form, so closing the form keeps what was typed.
  const [phone, setPhone] = useState('');
  const [checked, setChecked] = useState(false);
  const [busy, setBusy] = useState(false);
  const [message, setMessage] = useState<string | null>(null);

  useEffect(() => {
    WhatsAppApi.status().then(setStatus, () => setStatus(UNREACHABLE));
  }, []);
  // Has to stay below the hooks, which must run in the same order on every render.
  if (!status?.available) return null;

  // Takes a request that is already under way. It catches the failure itself, so callers can leave
  // the promise unawaited.
  async function ask(request: Promise<WhatsAppOptInStatus>, failed: (error: unknown) => string): Promise<void> {
    setBusy(true);
    setMessage(null);
    try {
      setStatus(await request);
      // The switch is on when opted in or expanded. Left expanded, it would still look on after a
      // later opt-out, with the form open again.
      setExpanded(false);
      haptic.tick();
    } catch (error) {
      setMessage(failed(error));
    }
    // Reached after success and failure alike, since the catch does not throw again.
    setBusy(false);
  }

  function turnOn() {
    // Stops before any request, because the API call always states consent.
    if (!checked) return setMessage('Tick the consent line first.');
    void ask(WhatsAppApi.optIn(phone), (error) => failureText(error, 'Could not save. Try again.'));
  }

  function toggle(on: boolean) {
    // Without consent, the switch only opens or closes the form; nothing is sent until the form is
    // submitted.
    if (status?.optedIn) void ask(WhatsAppApi.optOut(), () => 'Could not turn it off. Try again.');
    else setExpanded(on);
  }
  return (
    <Group
      title="WHATSAPP"
      delay={45}
      note="Only with your consent. Messages come from Quipzy through the official WhatsApp Business API (Meta). Reply STOP to opt out."
    >
      <ToggleRow
        icon="chat"
        title="Get updates on WhatsApp"
        sub={status.optedIn ? `On for ${status.phone ?? 'your number'}` : 'Drops, orders and account news. Off by default.'}
        value={status.optedIn || expanded}
        disabled={busy}
        onChange={toggle}
      />
      {expanded && !status.optedIn && (
        <>
          <Divider />
          <OptInForm phone={phone} onPhone={setPhone} checked={checked} onChecked={setChecked} busy={busy} onSubmit={turnOn} />
        </>
      )}
      {message && (
        <View {...liveWords}>
          <Divider />
          <InfoRow icon="info" title={message} />
        </View>
      )}
    </Group>
  );
}
