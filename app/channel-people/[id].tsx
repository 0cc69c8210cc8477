export { ChannelPeople as default } from '@/channels/people/ChannelPeople';
