/*
 * Lays out two buttons side by side: one runs goEditProfile, the other passes the username on to
 * shareProfile without waiting for its promise.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { IconShare } from '@/art/icons';
import { goEditProfile } from '../header/goEditProfile';
import { PillButton } from '../PillButton';
import { shareProfile } from './shareProfile';

/**
 * Takes the ink as an argument, so that the button decides the colour.
 */
const editIcon = (ink: string) => <Icon name="edit" size={16} color={ink} />;
const shareIcon = (ink: string) => <IconShare size={16} color={ink} />;

export function OwnActions({ username }: { username: string | null | undefined }) {
  return (
    <View style={styles.row}>
      <PillButton label="Edit profile" tone="primary" icon={editIcon} onPress={goEditProfile} />
      <PillButton label="Share profile" icon={shareIcon} onPress={() => void shareProfile(username)} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
