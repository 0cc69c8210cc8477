/*
 * A rounded label with an optional icon, used for short facts such as a count or a state. The rose
 * flag changes text, icon, border and fill together.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/art/Icon';
import type { IconName } from '@/art/iconNames';
import { dense } from '@/ui/fitText';
import { F } from '@/ui/tokens';
import { makeCouplesStyles, useCT } from '../kit/theme';

/** A small fact. */
export function Pill({ label, rose = false, icon }: { label: string; rose?: boolean; icon?: IconName }) {
  const s = useStyles();
  const c = useCT();
  // One colour for both icon and text, so the two can't drift apart.
  const color = rose ? c.rose : c.sub;
  return (
    <View style={[s.pill, rose && s.rose]}>
      {icon && <Icon name={icon} size={14} color={color} weight="bold" />}
      <Text {...dense} style={[s.text, { color }]}>
        {label}
      </Text>
    </View>
  );
}

/**
 * The two digits after c.rose are its opacity in hex: 59 is 89 of 255, about 35%, and 1F is 31 of
 * 255, about 12%. This needs c.rose to be a six-digit hex colour.
 */
const useStyles = makeCouplesStyles((c) => ({
  pill: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingHorizontal: 12, paddingVertical: 6, borderRadius: 999, backgroundColor: c.glass2, borderWidth: 1, borderColor: c.line },
  rose: { borderColor: `${c.rose}59`, backgroundColor: `${c.rose}1F` },
  text: { flexShrink: 1, fontFamily: F.bold, fontSize: 13, lineHeight: 18 },
}));
