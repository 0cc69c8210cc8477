/** Where the site's shared links lead. Its other pages stay with the browser. */
const PATHS = ['/c/', '/g/', '/e/', '/u/', '/deck/', '/join/', '/post/', '/p/', '/buzz/'];

/** Shared links open the app on phones that have it. */
module.exports = (config) => {
  const { EXPO_PUBLIC_SITE_URL: site = '', EXPO_PUBLIC_OTHER_HOSTS: others = '' } = process.env;
  if (!site.startsWith('https://')) return config;
  const hosts = [new URL(site).hostname, ...others.toLowerCase().split(',').filter(Boolean)];
  const data = hosts.flatMap((host) => [
    // An invitation's code stands behind the bare address.
    { scheme: 'https', host, path: '/' },
    ...PATHS.map((pathPrefix) => ({ scheme: 'https', host, pathPrefix })),
  ]);
  const filter = { action: 'VIEW', autoVerify: true, category: ['BROWSABLE', 'DEFAULT'], data };
  return { ...config, android: { ...config.android, intentFilters: [...(config.android?.intentFilters ?? []), filter] } };
};
module.exports.PATHS = PATHS;
