const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
config.resolver.assetExts.push('wasm');
// The local server, its uploads and the journeys are no part of the app.
config.resolver.blockList = new RegExp(`^${__dirname.replaceAll('.', '\\.')}/(\\.local|server|e2e|dist[^/]*)/`);

// On phones the 3D canvas asks for three.js by `require`, and what it would get runs in Node alone.
const three = { type: 'sourceFile', filePath: `${__dirname}/node_modules/three/build/three.module.js` };
config.resolver.resolveRequest = (context, name, platform) => (name === 'three' ? three : context.resolveRequest(context, name, platform));

module.exports = config;
