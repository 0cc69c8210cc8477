import { Icon } from '@/art/Icon';
import { FireGlyph, LaughGlyph } from '@/art/RoastBlob';
import { C } from '@/ui/tokens';

/** What stands before the rows that lead out of Roast Match. */
export const EntryIcons = {
  roasts: <FireGlyph size={30} />,
  twin: <LaughGlyph size={30} />,
  memes: <Icon name="cards" size={26} color={C.blue} weight="fill" />,
  squad: <Icon name="people" size={26} color={C.green} weight="fill" />,
};
