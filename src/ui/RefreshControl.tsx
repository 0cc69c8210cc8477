import { RefreshControl as PlatformControl, type RefreshControlProps } from 'react-native';
import { useColors } from './theme';

type Props = Omit<RefreshControlProps, 'tintColor' | 'colors'> & { color?: string };

/** Pull to refresh: each platform has its own name for the spinner's colour. */
export function RefreshControl({ color, ...props }: Props) {
  const { primary } = useColors();
  const ink = color ?? primary;
  return <PlatformControl {...props} tintColor={ink} colors={[ink]} />;
}
