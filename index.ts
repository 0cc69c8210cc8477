// The order counts: errors are heard from the first line on, and text is capped before any is drawn.
import '@/core/telemetry/install';
import '@/ui/textScale';
import 'expo-router/entry';
