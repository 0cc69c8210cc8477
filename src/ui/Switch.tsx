import { Platform, Switch as PlatformSwitch, type SwitchProps } from 'react-native';
import { useColors } from './theme';

/** The platform's switch in the app's colours. */
export function Switch({ value = false, ...props }: Omit<SwitchProps, 'trackColor' | 'thumbColor' | 'style'>) {
  const { primary, white, switchTrackOff, switchThumbOff } = useColors();
  // A browser's switch knows the thumb that is on by a name of its own.
  const inBrowser = { activeThumbColor: white, style: { height: 26 } };
  return (
    <PlatformSwitch
      {...props}
      value={value}
      trackColor={{ false: switchTrackOff, true: primary }}
      thumbColor={value ? white : switchThumbOff}
      {...(Platform.OS === 'web' && inBrowser)}
    />
  );
}
