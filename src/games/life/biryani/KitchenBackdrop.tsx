/*
 * Paints a fixed backdrop from one picture and a few plain views. It fills its parent, takes no
 * touches and is hidden from screen readers, so it can lie behind controls.
 */
import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import { KITCHEN } from './biryaniPictures';

/** The wall behind the stove: a bulb on its cord and a shelf of spices. */
export const KitchenBackdrop = () => (
  <View aria-hidden style={styles.wall}>
    <Image source={KITCHEN.shelf} cachePolicy="memory-disk" style={styles.shelf} />
    <View style={styles.lamp}>
      <View style={styles.cord} />
      <View style={styles.socket} />
      <View style={styles.halo}>
        <View style={styles.bulb} />
      </View>
    </View>
  </View>
);

/**
 * The halo's top margin of -18 cancels the gap above the bulb inside it, (62 - 26) / 2 = 18, so
 * the bulb meets the socket. The lamp starts 6 above the edge to let the cord come in from
 * outside.
 */
const styles = StyleSheet.create({
  wall: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  shelf: { position: 'absolute', top: 12, left: 10, width: 104, height: 52 },
  lamp: { position: 'absolute', top: -6, right: 26, alignItems: 'center' },
  cord: { width: 3, height: 26, backgroundColor: '#0E1A1F' },
  socket: { width: 14, height: 9, borderTopLeftRadius: 4, borderTopRightRadius: 4, backgroundColor: '#0E1A1F' },
  halo: { width: 62, height: 62, marginTop: -18, alignItems: 'center', justifyContent: 'center', borderRadius: 31, backgroundColor: 'rgba(255,200,80,0.2)' },
  bulb: { width: 26, height: 26, borderWidth: 2.5, borderColor: '#0E1A1F', borderRadius: 13, backgroundColor: '#FFD84A' },
});
