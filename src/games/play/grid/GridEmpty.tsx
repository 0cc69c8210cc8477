/*
 * Shows a note with a dice icon where a grid has nothing to list, and a button beneath it.
 */
import { StyleSheet, View } from 'react-native';
import { Button3D } from '@/ui/Button3D';
import { NoteRow } from '../cards/NoteRow';
import { GRID_SIDE } from './gridRows';

interface GridEmptyProps {
  text: string;
  action?: string;
  onAction?: () => void;
}

/**
 * The button needs both its label and its handler; with one missing, the note stands alone.
 */
export const GridEmpty = ({ text, action, onAction }: GridEmptyProps) => (
  <View style={styles.box}>
    <NoteRow icon="dice" size={22} text={text} />
    {action && onAction && <Button3D label={action} onPress={onAction} />}
  </View>
);

const styles = StyleSheet.create({ box: { gap: 14, marginHorizontal: GRID_SIDE, marginTop: 12 } });
