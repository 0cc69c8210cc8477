/*
 * Shows a centred, muted caption with room above and below, for closing words under a board.
 */
import { Text } from 'react-native';
import { makeStyles } from '@/ui/theme';
import { typo } from '@/ui/tokens';

export function BoardFooter({ text }: { text: string }) {
  return <Text style={useStyles().words}>{text}</Text>;
}

const useStyles = makeStyles((c) => ({ words: { ...typo.caption, paddingVertical: 16, textAlign: 'center', color: c.textMuted } }));
