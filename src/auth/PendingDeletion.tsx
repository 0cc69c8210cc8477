import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Api } from '@/core/rest/Api';
import { toast } from '@/ui/toast';
import { AuthButton } from './AuthButton';
import { useAuthTheme } from './authTheme';

interface PendingDeletionProps {
  scheduledFor: string;
  onRestored: () => Promise<void>;
  onSignOut: () => Promise<void>;
}

export function PendingDeletion({ onRestored, onSignOut }: PendingDeletionProps) {
  const { bg, text } = useAuthTheme();
  const [busy, setBusy] = useState(false);

  async function cancel() {
    setBusy(true);
    try {
      await Api.cancelDeletion();
      await onRestored();
    } catch (error) {
      toast.err(error instanceof Error ? error.message : 'Something went wrong. Try again.');
    }
    setBusy(false);
  }

  return (
    <View style={[styles.page, { backgroundColor: bg }]}>
      <Text style={{ color: text }}>Your account is scheduled for deletion</Text>
      <AuthButton label="Cancel deletion" loading={busy} onPress={() => void cancel()} />
      <AuthButton label="Sign out (keep the deletion)" kind="text" disabled={busy} onPress={() => void onSignOut()} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, justifyContent: 'center', gap: 12, padding: 20 } });
