/*
 * Collects the options of a new invite link and passes them to onCreate when the button is
 * pressed. Limits live in the state as numbers or null, but ChoiceChips works with text ids, so
 * idOf and limitOf translate on the way in and out. The choices stay as they are after a link is
 * made.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { ChoiceChips } from '@/settings/ChoiceChips';
import { Divider } from '@/settings/Divider';
import { ToggleRow } from '@/settings/ToggleRow';
import { Button3D } from '@/ui/Button3D';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { useAlone } from '@/ui/useAlone';
import type { InviteLinkOptions } from '../ChannelsApi';

const MAX_USES = [null, 1, 5, 25, 100];
/**
 * The hours double as chip ids, so no two entries may share a value. 7 days is 7 × 24 = 168.
 */
const EXPIRY = [
  { label: 'Never', hours: null },
  { label: '1 hour', hours: 1 },
  { label: '1 day', hours: 24 },
  { label: '7 days', hours: 168 },
  { label: '30 days', hours: 720 },
];

/** Chips know their choices by text. */
const idOf = (limit: number | null) => String(limit);
/**
 * Undoes idOf: "168" gives 168 and "null" gives null. Without the check Number("null") would be
 * NaN, and no limit would be lost.
 */
const limitOf = (id: string) => (id === idOf(null) ? null : Number(id));

interface NewLinkFormProps {
  onCreate: (options: InviteLinkOptions) => Promise<void>;
}

export function NewLinkForm({ onCreate }: NewLinkFormProps) {
  const styles = useSettingsStyles();
  // Starts with approval needed and no limits. Both nulls match the first chip of their row, so
  // each row opens with a choice marked.
  const [options, setOptions] = useState<InviteLinkOptions>({ skipApproval: false, maxUses: null, expiresInHours: null });
  const { busy, alone } = useAlone();
  // Merges into the latest state, so setting one option leaves the other two alone.
  const choose = (chosen: Partial<InviteLinkOptions>) => setOptions((old) => ({ ...old, ...chosen }));

  return (
    <View style={[styles.card, { marginHorizontal: 16, marginBottom: 12 }]}>
      <ToggleRow
        a11y="Members who join with this link skip approval"
        title="Skip approval"
        sub={options.skipApproval ? 'People with this link join straight away.' : 'People with this link still need approval.'}
        value={options.skipApproval}
        onChange={(on) => choose({ skipApproval: on })}
      />
      <Divider full />
      <ChoiceChips
        label="Max uses"
        options={MAX_USES.map((uses) => ({ id: idOf(uses), label: uses === null ? 'No limit' : String(uses) }))}
        value={idOf(options.maxUses)}
        onChange={(id) => choose({ maxUses: limitOf(id) })}
      />
      <ChoiceChips
        label="Expires"
        options={EXPIRY.map(({ label, hours }) => ({ id: idOf(hours), label }))}
        value={idOf(options.expiresInHours)}
        onChange={(id) => choose({ expiresInHours: limitOf(id) })}
      />
      <Button3D label="CREATE & SHARE LINK" loading={busy} onPress={() => void alone(() => onCreate(options))} style={{ margin: 14, marginTop: 4 }} />
    </View>
  );
}
