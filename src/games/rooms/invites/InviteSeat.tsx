import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/art/Icon';
import { F, radius } from '@/ui/tokens';
import { PressScale } from '@/ui/touch/PressScale';
import { PlasticChair } from '../lobby/PlasticChair';
import { INVITE_WORDING } from '../roomLinks';
import { type InviteTone, useInviteTones } from './inviteTones';
import { useInviteSheet } from './useInviteSheet';
import type { SharedRoom } from './useRoomShare';

interface InviteSeatProps extends SharedRoom {
  tone?: InviteTone;
  label?: string;
  /** After the label. */
  tag?: ReactNode;
  /** In place of the sheet. */
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** An empty seat that asks for somebody. */
export function InviteSeat({ tone = 'dark', label = INVITE_WORDING.seat, tag, onPress, style, ...room }: InviteSeatProps) {
  const { seat, link } = useInviteTones()[tone];
  const { open, sheet } = useInviteSheet(room);
  return (
    <>
      <PressScale
        aria-label={label === INVITE_WORDING.seat ? 'Invite a friend to this seat' : label}
        scaleTo={0.98}
        feedback="none"
        onPress={onPress ?? open}
        style={[styles.seat, { borderColor: seat.line, backgroundColor: seat.fill }, style]}
      >
        <View>
          <PlasticChair />
          <View style={styles.plus}>
            <Icon name="plus" size={13} color="#081216" weight="bold" />
          </View>
        </View>
        <Text numberOfLines={1} style={[styles.label, { color: link }]}>
          {label}
        </Text>
        {tag}
      </PressScale>
      {sheet}
    </>
  );
}

const styles = StyleSheet.create({
  seat: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    minHeight: 54,
    paddingLeft: 8,
    paddingRight: 12,
    borderRadius: radius.md,
    borderWidth: 2,
    borderStyle: 'dashed',
  },
  plus: {
    position: 'absolute',
    right: -3,
    bottom: 1,
    width: 20,
    height: 20,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: '#2FE0A6',
  },
  label: { flex: 1, fontFamily: F.heavy, fontSize: 15 },
});
