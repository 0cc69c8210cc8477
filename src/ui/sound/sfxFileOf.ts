/** Sounds whose file has another name. */
const FILES: Readonly<Record<string, string>> = {
  table: 'tableAmbience',
  messageSent: 'chatSent',
  messageReceived: 'chatReceived',
  messageBanner: 'chatBanner',
};

export const sfxFileOf = (name: string): string => FILES[name] ?? name;
