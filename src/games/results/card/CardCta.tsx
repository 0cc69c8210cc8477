/*
 * The strip holds the words on the left and a QR code of the link on the right. Its height comes
 * from the layout of the format, and the code and the room for words are derived from that height.
 * Sizes are reckoned in units of a card 360 wide and multiplied by k where they are used.
 */
import { View } from 'react-native';
import QRCode from 'react-native-qrcode-svg';
import { QZIcon } from '@/art/QZIcon';
import { parseUrl } from '@/core/parseUrl';
import { WEB_URL } from '@/core/rest/request';
import { F } from '@/ui/tokens';
import { lighter } from '../brandFor';
import type { CardFormat } from '../cardBlocks';
import { qrValue } from '../displayLink';
import type { ViewerCopy } from '../viewerCopy';
import { CARD_LAYOUT, INK, WHITE } from './cardLayout';
import { T } from './CardText';

const SITE = parseUrl(WEB_URL)?.host.replace(/^www\./, '') ?? WEB_URL;
const GAMES = ['gamepad', 'brain', 'dice', 'clapper'] as const;

interface CardCtaProps {
  copy: ViewerCopy;
  /**
   * When empty, the white square stays but no code is drawn in it, so the words keep their place.
   */
  link: string;
  format: CardFormat;
  accent: string;
  k: number;
}

/** The dark strip that says what to do now, with the code that does it. */
export function CardCta({ copy, link, format, accent, k }: CardCtaProps) {
  const story = format === 'story';
  const { cta: height, padX } = CARD_LAYOUT[format];
  // What the padding of 8 above and below leaves. The QR code itself is 10 smaller, and that white
  // rim of 5 on each side stands in for the quiet zone, which is set to 0.
  const code = height - 16;
  // Takes off the card's side margins, the strip's left and right padding, the code and the gap.
  // With a padX of 20 and a height of 100, the code is 84 and the words get 204. Change a padding
  // or the gap below and this sum must follow.
  const words = 360 - 2 * padX - 14 - 8 - code - 10;
  const tile = story ? 20 : 17;
  return (
    <View
      style={{
        height: height * k,
        flexDirection: 'row',
        alignItems: 'center',
        gap: 10 * k,
        padding: 8 * k,
        paddingLeft: 14 * k,
        borderRadius: (story ? 22 : 18) * k,
        backgroundColor: INK,
      }}
    >
      <View style={{ flex: 1, minWidth: 0 }}>
        <T size={story ? 19 : 16} line={story ? 23 : 19} k={k} width={words} least={0.6} font={F.display} color={WHITE}>
          {copy.cta}
        </T>
        <T size={story ? 13 : 11} line={story ? 17 : 14} k={k} width={words} least={0.7} font={F.heavy} color={lighter(accent)}>
          {`Play free · ${SITE}`}
        </T>
        <T size={story ? 11 : 9} line={story ? 14 : 12} k={k} width={words} least={0.7} font={F.semi} color="rgba(255,255,255,0.6)">
          {copy.pitch}
        </T>
        <View style={{ flexDirection: 'row', alignItems: 'center', gap: 4 * k, marginTop: 4 * k }}>
          {GAMES.map((name) => (
            <View
              key={name}
              style={{
                width: tile * k,
                height: tile * k,
                alignItems: 'center',
                justifyContent: 'center',
                borderRadius: 6 * k,
                backgroundColor: 'rgba(255,255,255,0.12)',
              }}
            >
              <QZIcon name={name} size={(story ? 14 : 12) * k} />
            </View>
          ))}
          <T size={story ? 10.5 : 9} k={k} font={F.bold} color="rgba(255,255,255,0.7)">
            + more games
          </T>
        </View>
      </View>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel="QR code to open the challenge"
        style={{ width: code * k, height: code * k, alignItems: 'center', justifyContent: 'center', borderRadius: 10 * k, backgroundColor: WHITE }}
      >
        {!!link && <QRCode value={qrValue(link)} size={(height - 26) * k} color={INK} backgroundColor={WHITE} ecl="M" quietZone={0} />}
      </View>
    </View>
  );
}
