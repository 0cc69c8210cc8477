export { DmSettings as default } from '@/chat/screens/DmSettings';
