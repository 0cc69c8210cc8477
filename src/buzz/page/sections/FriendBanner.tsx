/*
 * Shows a pressable banner of overlapping faces beside a sentence about the friends on a page. The
 * same two pieces of text make the visible sentence and the spoken label, so they cannot drift
 * apart.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { capital } from '@/core/capital';
import { Avatar } from '@/ui/Avatar';
import { PressScale } from '@/ui/touch/PressScale';
import { makeStyles, useColors } from '@/ui/theme';
import { F, radius } from '@/ui/tokens';
import type { AvatarRef } from '../../buzzReaders';

interface FriendBannerProps {
  /** Names them: "meher and 2 more". */
  text: string;
  /**
   * Decides just between "is" and "are". The number in the sentence is part of text, so the two
   * have to be passed in agreement.
   */
  count: number;
  /**
   * Usernames serve as keys here and must not repeat.
   */
  preview: readonly AvatarRef[];
  onPress: () => void;
}

/** Which friends are on a page. */
export function FriendBanner({ text, count, preview, onPress }: FriendBannerProps) {
  const styles = useStyles();
  const { onGreenSoft } = useColors();
  const friends = capital(text);
  const rest = `${count === 1 ? 'is' : 'are'} buzzing about this`;
  return (
    <PressScale aria-label={`${friends} ${rest}. Opens people`} onPress={onPress} style={styles.banner}>
      <View style={styles.faces}>
        {preview.map(({ username, avatar_url }, i) => (
          <View key={username} style={[styles.face, i > 0 && styles.overlapping]}>
            <Avatar seed={username} url={avatar_url} size={26} />
          </View>
        ))}
      </View>
      <Text numberOfLines={2} maxFontSizeMultiplier={1.3} style={styles.text}>
        <Text style={styles.names}>{friends}</Text> {rest}
      </Text>
      <Icon name="chevron-right" size={18} color={onGreenSoft} />
    </PressScale>
  );
}

/**
 * A border of 2 around a face of 26 makes 30, hence the radius of 15. The margin of -9 starts each
 * later face 21 after the one before, and the border in the banner's own colour parts them.
 */
const useStyles = makeStyles((c) => ({
  banner: { minHeight: 52, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 14, paddingVertical: 10, borderRadius: radius.md, backgroundColor: c.greenSoft },
  faces: { flexDirection: 'row' },
  face: { borderWidth: 2, borderRadius: 15, borderColor: c.greenSoft },
  overlapping: { marginLeft: -9 },
  text: { flex: 1, fontFamily: F.semi, fontSize: 14, lineHeight: 19, color: c.onGreenSoft },
  names: { fontFamily: F.black },
}));
