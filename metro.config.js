const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// The local server, its uploads and the journeys are no part of the app.
config.resolver.blockList = new RegExp(`^${__dirname.replaceAll('.', '\\.')}/(\\.local|server|e2e|dist[^/]*)/`);

module.exports = config;
