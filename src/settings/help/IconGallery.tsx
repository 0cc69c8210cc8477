/*
 * Draws a settings page with one titled group per entry of ICON_SECTIONS and a cell for each name
 * in it. The gallery holds two booleans, filled and dark, and passes them down to the cells, so
 * one press on a switch changes all sections alike. The switches keep no state themselves and hand
 * the wished value back through onChange. Fixed measures sit in a plain stylesheet, whereas
 * colours from the theme come through makeStyles.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { Icon, type IconName } from '@/art/Icon';
import { SettingsPage } from '@/nav/SettingsPage';
import { Group } from '@/ui/Group';
import { useSettingsStyles } from '@/ui/settingsStyles';
import { makeStyles, useColors } from '@/ui/theme';
import { F } from '@/ui/tokens';
import { GLYPH_COUNT, ICON_SECTIONS } from './iconSections';

/** Every glyph of the app, for those who found the way here. */
export function IconGallery() {
  const shared = useSettingsStyles();
  const styles = useStyles();
  const [filled, setFilled] = useState(false);
  // Starts false whatever the app's theme, and changes the grids' background and the cells'
  // colours but not the page around them.
  const [dark, setDark] = useState(false);
  return (
    <SettingsPage title="Icon gallery" subtitle={`${GLYPH_COUNT} Quipzy glyphs`}>
      <View style={shared.chips}>
        <PillSwitch label="Filled" a11y="Show filled variants" on={filled} onChange={setFilled} />
        <PillSwitch label="Dark" a11y="Dark background" on={dark} onChange={setDark} />
      </View>
      {ICON_SECTIONS.map(({ title, names }) => (
        <Group key={title} title={title.toUpperCase()}>
          <View style={[layout.grid, dark && styles.dark]}>
            {names.map((name) => (
              <Cell key={name} name={name} filled={filled} dark={dark} />
            ))}
          </View>
        </Group>
      ))}
      <Text style={[shared.note, layout.note]}>24 grid · 2px round stroke · filled = active state</Text>
    </SettingsPage>
  );
}

interface PillSwitchProps {
  label: string;
  a11y: string;
  on: boolean;
  onChange: (on: boolean) => void;
}

/**
 * Controlled: it reports the opposite of `on` and looks different only once the parent passes the
 * new value back. The short label is what the eye sees, a11y what a screen reader says in its
 * place.
 */
function PillSwitch({ label, a11y, on, onChange }: PillSwitchProps) {
  const shared = useSettingsStyles();
  const styles = useStyles();
  return (
    <Pressable role="switch" aria-label={a11y} aria-checked={on} hitSlop={4} onPress={() => onChange(!on)} style={[shared.chip, on && styles.on]}>
      <Text style={[shared.chipText, on && shared.chipTextOn]}>{label}</Text>
    </Pressable>
  );
}

interface CellProps {
  name: IconName;
  filled: boolean;
  dark: boolean;
}

/**
 * On the dark grid the colours can't come from `text` and `textMuted`, because those follow the
 * theme and not this switch. `accessible` makes glyph and name one element, read out once by its
 * name.
 */
function Cell({ name, filled, dark }: CellProps) {
  const styles = useStyles();
  const { text, white } = useColors();
  return (
    <View accessible aria-label={name} style={layout.cell}>
      <Icon name={name} size={28} active={filled} color={dark ? white : text} />
      <Text numberOfLines={1} style={[styles.name, dark && styles.nameOnDark]}>
        {name}
      </Text>
    </View>
  );
}

/**
 * A width of 25% puts four cells in a row, so a section of ten names takes two full rows and half
 * of a third.
 */
const layout = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingVertical: 6 },
  cell: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 4, paddingVertical: 10 },
  note: { textAlign: 'center' },
});

const useStyles = makeStyles((c) => ({
  on: { borderColor: c.primary, backgroundColor: c.primary },
  dark: { backgroundColor: c.ink },
  name: { fontFamily: F.semi, fontSize: 11, color: c.textMuted },
  nameOnDark: { color: 'rgba(255,255,255,0.7)' },
}));
