/*
 * Lets somebody send a product to friends and groups, or take its link to another app. The sheet
 * holds which tab is shown and who is picked; the target list reports each tap back to it, and
 * SendSheet gets the counts, the labels and the send function built from that state. The ways out
 * work beside this and ignore the picks: each one acts at once and is reported to the server only
 * after it has worked.
 */
import { useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { copyLink } from '@/feed/openLink';
import { pickTarget, SendSheet } from '@/feed/share/SendSheet';
import { Quick } from '@/feed/share/SendSheetPieces';
import { openUrl } from '@/platform/browser';
import { ChipTab } from '@/ui/ChipTab';
import { offerText } from '@/ui/layers/offerText';
import { toast } from '@/ui/layers/toast';
import { useDraggedSheet } from '@/ui/layers/useDraggedSheet';
import { useColors } from '@/ui/theme';
import { haptic } from '@/ui/touch/haptic';
import { inr } from '../inr';
import { ProductShareApi } from './ProductShareApi';
import { ProductShareTargets, type TargetKind } from './ProductShareTargets';
import { sendLabel, sentToast, SHARE_MAX_CHANNELS, SHARE_MAX_FRIENDS, SHARE_NOTE_MAX, systemShareText } from './productSendRules';

/**
 * The price and name appear in the sheet itself; mrp and shareUrl serve the ways out.
 */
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

/**
 * The sheet takes 90% of the window up to this height: a window of 700 gives 630, one of 800 would
 * give 720 and is held to 680.
 */
const MAX_HEIGHT = 680;
/**
 * Friends and groups have separate limits, so filling one leaves the other untouched.
 */
const CAPS = { friends: SHARE_MAX_FRIENDS, channels: SHARE_MAX_CHANNELS };
/**
 * What the code and the server call channels, the user reads as groups.
 */
const TABS: { kind: TargetKind; label: string }[] = [
  { kind: 'friends', label: 'Friends' },
  { kind: 'channels', label: 'Groups' },
];

/** Shows a product to friends, groups or other apps. */
export const ProductShareSheet = ({ product, onClose }: ProductShareSheetProps) => product && <OpenSheet product={product} onClose={onClose} />;

/**
 * Mounted only while there is a product, so the picks and the tab start afresh each time the sheet
 * is opened.
 */
function OpenSheet({ product, onClose }: { product: ShareProduct; onClose: () => void }) {
  const window = useWindowDimensions();
  const frame = useDraggedSheet(onClose, 0.6 * window.height);
  const [kind, setKind] = useState<TargetKind>('friends');
  // Kept for each kind, so changing tabs loses no picks, and one send covers both.
  const [picked, setPicked] = useState<Record<TargetKind, readonly string[]>>({ friends: [], channels: [] });
  const { friends, channels } = picked;
  const many = kind === 'friends' ? 'friends' : 'groups';

  // Changes the list of the shown tab alone and copies the other. The limit and the plural word go
  // along to pickTarget, so both must belong to the same kind as the id.
  const toggle = (id: string) => setPicked({ ...picked, [kind]: pickTarget(picked[kind], id, CAPS[kind], many) });
  // Sends the picks of both tabs, whichever is shown. It resolves to a function that shows the
  // toast and doesn't show it itself, which leaves the moment to SendSheet; a failed request
  // rejects before there is such a function.
  const send = async (note: string) => {
    const result = await ProductShareApi.send(product.id, friends, channels, note);
    return () => toast.ok(sentToast(result), '🛍️');
  };
  return (
    <SendSheet
      frame={frame}
      height={Math.min(MAX_HEIGHT, 0.9 * window.height)}
      thumb={{ url: product.image, size: 48 }}
      title="Show your friends"
      subtitle={`${product.name} · ${inr(product.price)}`}
      tabs={
        <View role="tablist" style={{ flexDirection: 'row', gap: 8, paddingTop: 10 }}>
          {TABS.map((tab) => (
            <ChipTab key={tab.kind} label={tab.label} selected={kind === tab.kind} onPress={() => setKind(tab.kind)} />
          ))}
        </View>
      }
      searchLabel={`Search ${many}`}
      targets={(query) => <ProductShareTargets kind={kind} query={query} picked={picked[kind]} onToggle={toggle} onLeave={frame.close} />}
      count={friends.length + channels.length}
      waysOut={<WaysOut product={product} />}
      noteMax={SHARE_NOTE_MAX}
      sendLabel={sendLabel(friends.length, channels.length)}
      send={send}
      failure="Could not share this product"
    />
  );
}

function WaysOut({ product: { id, name, price, mrp, shareUrl } }: { product: ShareProduct }) {
  const { greenSoft } = useColors();
  // WhatsApp and the system's share dialog get this whole text, while copying takes the bare link.
  const text = systemShareText(name, price, shareUrl, mrp);
  // The text goes into a query parameter, so it must be encoded: a bare & or # in a product's name
  // would cut it short.
  const whatsApp = async () => {
    if (await openUrl(`https://wa.me/?text=${encodeURIComponent(text)}`)) ProductShareApi.logExternal(id, 'whatsapp');
    else toast.err('Could not open WhatsApp');
  };
  // A copy that fails isn't reported to the server, and no message is shown from here.
  const copy = async () => {
    if (await copyLink(shareUrl)) ProductShareApi.logExternal(id, 'link');
  };
  // Three outcomes: null means the dialog couldn't open and shows an error, 'dismissed' passes
  // silently because the user changed their mind, and anything else counts as a share.
  const moreApps = async () => {
    haptic.tap();
    const outcome = await offerText(text, name);
    if (outcome === null) toast.err('Could not open share');
    else if (outcome !== 'dismissed') ProductShareApi.logExternal(id, 'system');
  };
  return (
    <>
      <Quick emoji="💬" label="WhatsApp" tint={greenSoft} onPress={() => void whatsApp()} />
      <Quick icon="link" label="Copy link" onPress={() => void copy()} />
      <Quick icon="share" label="More apps" onPress={() => void moreApps()} />
    </>
  );
}
