export { Groups as default } from '@/channels/groups/GroupsScreen';
export { RouteErrorScreen as ErrorBoundary } from '@/shell/RouteErrorScreen';
