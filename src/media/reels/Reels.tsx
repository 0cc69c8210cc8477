/*
 * Wraps the viewer in its own portal scope, with the error boundary outermost so that a throw from
 * either is caught, and exports a route-level error screen beside it.
 */
import type { ErrorBoundaryProps } from 'expo-router';
import { InlinePortalScope } from '@/ui/layers/overlay';
import { ReelsViewer } from './ReelsViewer';
import { ViewerBoundary, ViewerRouteError } from './viewerErrors';

export const Reels = () => (
  <ViewerBoundary>
    <InlinePortalScope>
      <ReelsViewer />
    </InlinePortalScope>
  </ViewerBoundary>
);

export const ErrorBoundary = ({ error }: Pick<ErrorBoundaryProps, 'error'>) => <ViewerRouteError error={error} />;
