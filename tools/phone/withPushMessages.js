/** Push messages reach the app through a Firebase project. Without its file the phone gets no address for them. */
module.exports = (config) => {
  const { GOOGLE_SERVICES_FILE: file } = process.env;
  return file ? { ...config, android: { ...config.android, googleServicesFile: file } } : config;
};
