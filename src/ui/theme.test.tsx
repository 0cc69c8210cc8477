/*
 * Mounts the same styled text outside and inside the provider, then switches the stored preference
 * and looks at the colours that come out. The build function is a mock, so the test can count how
 * often a sheet is really made.
 */
import { act, render, screen } from '@testing-library/react-native';
import { StyleSheet, Text } from 'react-native';
import { PALETTES, ThemeProvider, getTheme, makeStyles, useThemePref } from './theme';

const build = jest.fn((colors: { text: string }) => ({ words: { color: colors.text, fontSize: 15 } }));
const useStyles = makeStyles(build);
const Words = ({ testID }: { testID: string }) => <Text testID={testID} style={useStyles().words} />;
const styleOf = (testID: string) => StyleSheet.flatten(screen.getByTestId(testID).props.style);

test('a change of theme restyles every mounted screen, from sheets built once', async () => {
  await render(
    <>
      <Words testID="outside" />
      <ThemeProvider>
        <Words testID="one" />
        <Words testID="two" />
      </ThemeProvider>
    </>,
  );
  for (const scheme of ['night', 'light', 'dark', 'night'] as const) {
    await act(() => useThemePref.getState().setMode(scheme));
    expect([styleOf('one').color, styleOf('two').color]).toEqual([PALETTES[scheme].text, PALETTES[scheme].text]);
    expect(getTheme()).toMatchObject({ scheme, isDark: scheme !== 'light' });
  }
  expect(styleOf('outside').color).toBe(PALETTES.light.text);
  // Light, dark and night make one build each; the second night comes from the cache. Counted
  // before the comfort switch, which builds again for its own cache.
  expect(build).toHaveBeenCalledTimes(3);

  await act(() => useThemePref.getState().setComfort(true));
  // 15 × 1.08 = 16.2, which rounds to 16 in steps of a half. Without a provider the default theme
  // has no comfort.
  expect([styleOf('one').fontSize, styleOf('outside').fontSize]).toEqual([16, 15]);
});
