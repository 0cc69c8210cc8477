import { Redirect } from 'expo-router';
import type { ComponentType } from 'react';

export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';

const Home = () => <Redirect href="/" />;

// Inside the condition, so that a release holds nothing of the gallery.
const screen: ComponentType = __DEV__ ? require('@/shell/DevGallery').DevGallery : Home;
export default screen;
