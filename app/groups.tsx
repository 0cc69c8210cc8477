export { Groups as default } from '@/channels/groups/GroupsScreen';
