export { CreateChannel as default } from '@/channels/create/CreateChannel';
