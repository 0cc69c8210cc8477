import { useState } from 'react';
import { Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/art/Icon';
import { failureText } from '@/core/failureText';
import { sameSession } from '@/core/session/epoch';
import { toggleCapped } from '@/core/sharePicks';
import { copyLink } from '@/feed/openLink';
import { Quick } from '@/feed/share/SendSheetPieces';
import { openUrl } from '@/platform/browser';
import { Image } from '@/platform/image';
import { shareText } from '@/platform/share';
import { Button3D } from '@/ui/Button3D';
import { ChipTab } from '@/ui/ChipTab';
import { BottomSheet } from '@/ui/layers/BottomSheet';
import { toast } from '@/ui/layers/toast';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { makeStyles, useColors, useKeyboardAppearance } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { F, radius, typo } from '@/ui/tokens';
import { TypingInput } from '@/ui/TypingInput';
import { inr } from '../inr';
import { ProductShareApi } from './ProductShareApi';
import { ProductShareTargets, type TargetKind } from './ProductShareTargets';
import { sendLabel, sentToast, SHARE_MAX_CHANNELS, SHARE_MAX_FRIENDS, SHARE_NOTE_MAX, systemShareText } from './productSendRules';

export interface ShareProduct {
  id: string;
  name: string;
  price: number;
  mrp: number | null;
  image: string | null;
  shareUrl: string;
}

interface ProductShareSheetProps {
  product: ShareProduct | null;
  onClose: () => void;
}

const MAX_HEIGHT = 680;
const CAPS = { friends: SHARE_MAX_FRIENDS, channels: SHARE_MAX_CHANNELS };
const TABS: { kind: TargetKind; label: string }[] = [
  { kind: 'friends', label: 'Friends' },
  { kind: 'channels', label: 'Groups' },
];

/** Shows a product to friends, groups or other apps. */
export const ProductShareSheet = ({ product, onClose }: ProductShareSheetProps) => product && <OpenSheet product={product} onClose={onClose} />;

function OpenSheet({ product, onClose }: { product: ShareProduct; onClose: () => void }) {
  const styles = useStyles();
  const { textSubtle, placeholder } = useColors();
  const keyboardAppearance = useKeyboardAppearance();
  const window = useWindowDimensions();
  const height = Math.min(MAX_HEIGHT, 0.9 * window.height);
  const frame = useDraggedSheet(0.6 * window.height, onClose);

  const [kind, setKind] = useState<TargetKind>('friends');
  const [query, setQuery] = useState('');
  const [picked, setPicked] = useState<Record<TargetKind, readonly string[]>>({ friends: [], channels: [] });
  const [note, setNote] = useState('');
  const [busy, setBusy] = useState(false);
  const { friends, channels } = picked;
  const count = friends.length + channels.length;

  const toggle = (id: string) => {
    const { list, capped } = toggleCapped(picked[kind], id, CAPS[kind]);
    if (capped) {
      haptic.warn();
      return toast.info(`Up to ${CAPS[kind]} ${kind === 'friends' ? 'friends' : 'groups'} at a time.`);
    }
    haptic.tick();
    setPicked({ ...picked, [kind]: list });
  };

  const send = async () => {
    if (busy || count === 0) return;
    const stillSigned = sameSession();
    setBusy(true);
    try {
      const result = await ProductShareApi.send(product.id, friends, channels, note);
      if (!stillSigned()) return;
      haptic.success();
      toast.ok(sentToast(result), '🛍️');
      frame.close();
    } catch (error) {
      if (!stillSigned()) return;
      haptic.error();
      toast.err(failureText(error, 'Could not share this product'));
    }
    setBusy(false);
  };

  const typing = { keyboardAppearance, placeholderTextColor: placeholder };
  return (
    <BottomSheet
      sheet={frame}
      closeLabel="Close"
      head={
        <View style={styles.head}>
          {product.image !== null && <Image source={product.image} contentFit="cover" style={styles.thumb} />}
          <View style={styles.words}>
            <Text role="heading" numberOfLines={1} style={styles.title}>
              Show your friends
            </Text>
            <Text numberOfLines={1} style={styles.subtitle}>
              {product.name} · {inr(product.price)}
            </Text>
          </View>
        </View>
      }
      style={[styles.sheet, { height }]}
    >
      <View role="tablist" style={styles.tabs}>
        {TABS.map((tab) => (
          <ChipTab key={tab.kind} label={tab.label} selected={kind === tab.kind} onPress={() => setKind(tab.kind)} />
        ))}
      </View>
      <View style={styles.search}>
        <Icon name="search" size={18} color={textSubtle} />
        <TypingInput
          {...typing}
          value={query}
          onChangeText={setQuery}
          placeholder={kind === 'friends' ? 'Search friends' : 'Search groups'}
          autoCapitalize="none"
          autoCorrect={false}
          aria-label="Search"
          style={styles.searchText}
        />
      </View>
      <ProductShareTargets kind={kind} query={query} picked={picked[kind]} onToggle={toggle} onLeave={frame.close} />
      {count === 0 ? (
        <WaysOut product={product} />
      ) : (
        <TypingInput
          {...typing}
          value={note}
          onChangeText={setNote}
          placeholder="Add a note"
          multiline
          maxLength={SHARE_NOTE_MAX}
          aria-label="Note"
          style={styles.note}
        />
      )}
      <Button3D label={sendLabel(friends.length, channels.length)} disabled={count === 0} loading={busy} onPress={() => void send()} />
    </BottomSheet>
  );
}

function WaysOut({ product: { id, name, price, mrp, shareUrl } }: { product: ShareProduct }) {
  const styles = useStyles();
  const { greenSoft } = useColors();
  const text = systemShareText(name, price, shareUrl, mrp);
  const whatsApp = async () => {
    if (await openUrl(`https://wa.me/?text=${encodeURIComponent(text)}`)) ProductShareApi.logExternal(id, 'whatsapp');
    else toast.err('Could not open WhatsApp');
  };
  const copy = async () => {
    if (await copyLink(shareUrl)) ProductShareApi.logExternal(id, 'link');
  };
  const moreApps = async () => {
    haptic.tap();
    try {
      const outcome = await shareText(text, name);
      if (outcome === 'copied') toast.ok('Copied. Paste it anywhere.', '🔗');
      if (outcome !== 'dismissed') ProductShareApi.logExternal(id, 'system');
    } catch {
      toast.err('Could not open share');
    }
  };
  return (
    <View style={styles.ways}>
      <Quick emoji="💬" label="WhatsApp" tint={greenSoft} onPress={() => void whatsApp()} />
      <Quick icon="link" label="Copy link" onPress={() => void copy()} />
      <Quick icon="share" label="More apps" onPress={() => void moreApps()} />
    </View>
  );
}

const useStyles = makeStyles((c) => ({
  sheet: { paddingHorizontal: 16 },
  head: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  thumb: { width: 48, height: 48, borderRadius: radius.sm, backgroundColor: c.mediaPlaceholder },
  words: { flex: 1 },
  title: { ...typo.title3, color: c.text },
  subtitle: { ...typo.caption, color: c.textMuted },
  tabs: { flexDirection: 'row', gap: 8, paddingTop: 10 },
  search: { height: 44, flexDirection: 'row', alignItems: 'center', gap: 8, marginVertical: 10, paddingHorizontal: 14, borderRadius: radius.md, backgroundColor: c.surface2 },
  searchText: { flex: 1, height: 44, fontFamily: F.semi, fontSize: 16, color: c.text, outlineWidth: 0 },
  ways: { flexDirection: 'row', justifyContent: 'space-evenly', paddingVertical: 10 },
  note: {
    minHeight: 48,
    maxHeight: 88,
    marginVertical: 10,
    paddingHorizontal: 14,
    paddingVertical: 12,
    borderRadius: radius.md,
    backgroundColor: c.surface2,
    fontFamily: F.semi,
    fontSize: 16,
    color: c.text,
    outlineWidth: 0,
  },
}));
