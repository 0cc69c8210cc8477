const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// The local server, its uploads and the journeys are no part of the app.
const outside = ['.local', 'server', 'e2e', 'dist', 'dist-e2e', 'dist-android'].map((folder) => `${__dirname}/${folder}/`);
config.resolver.blockList = new RegExp(`^(${outside.join('|').replaceAll('.', '\\.')})`);

module.exports = config;
