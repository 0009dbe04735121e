// Builds the faces of constants/fontFamilies.json into the native apps. A font that is loaded at run time has one
// weight only: asked for bold, Android would draw the system's face instead.
const { withPlugins } = require('expo/config-plugins');
const families = require('../constants/fontFamilies.json');

/** "PlusJakartaSans_700Bold" lies in the package plus-jakarta-sans, folder 700Bold. */
function definitionOf(face) {
  const [family, cut] = face.split('_');
  const packageName = family.replace(/\B[A-Z]/g, '-$&').toLowerCase();
  return {
    path: `./node_modules/@expo-google-fonts/${packageName}/${cut}/${face}.ttf`,
    weight: parseInt(cut, 10),
  };
}

const android = Object.entries(families).map(([fontFamily, faces]) => ({
  fontFamily,
  fontDefinitions: faces.map(definitionOf),
}));
const ios = [...new Set(Object.values(families).flat())].map((face) => definitionOf(face).path);

module.exports = (config) =>
  withPlugins(config, [['expo-font', { android: { fonts: android }, ios: { fonts: ios } }]]);
