export { ChannelInvite as default } from '@/channels/invite/ChannelInvite';
