/*
 * Holds a game back until the two names are known, then renders it with them. `children` is a
 * function, so the game isn't built before that and gets the names as its argument.
 */
import { type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import { Btn } from './Btn';
import { CouplesPage } from './CouplesPage';
import { NameFields } from './NameFields';
import { namesKnown, type Pair, settleNames } from './names';
import { Sky } from './Sky';
import { useSSheet } from './theme';
import { useFirstNames } from './useFirstNames';

interface NamesFirstProps {
  title: string;
  children: (names: Pair) => ReactNode;
}

/** A game says "Pass the phone to Kabir": it asks for the names once, then never again. */
export function NamesFirst({ title, children }: NamesFirstProps) {
  const s = useSSheet();
  const [names, setNames] = useFirstNames();
  // Read at mount only. NameFields saves while the two are still typing, and a fresh look on each
  // render could close the form in the middle of a name.
  const [known, setKnown] = useState(namesKnown);
  if (known) return children(names);
  // The typed names go through settleNames before the game sees them, and both updates belong to
  // the same press.
  const go = () => {
    setNames(settleNames(names));
    setKnown(true);
  };
  return (
    <CouplesPage title={title} subtitle="Couples" footer={<Btn label="Let's play" onPress={go} />}>
      <Text role="heading" style={s.title}>
        Who is playing?
      </Text>
      <NameFields names={names} onChange={setNames} />
      <Text style={s.small}>Only on this phone, and only once.</Text>
      <Sky />
    </CouplesPage>
  );
}
