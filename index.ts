// The order counts: errors are heard from the first line on, and text is capped before any is drawn.
import '@/core/telemetry/install';
import '@/ui/textScale';
import 'expo-router/entry';
// The way to the first post comes with the first file; a browser would ask for hundreds of small ones.
import './app/_layout';
import './app/(auth)/_layout';
import './app/(tabs)/_layout';
import './app/(tabs)/index';
