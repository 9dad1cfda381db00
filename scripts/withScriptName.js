const { withAppDelegate, withMainActivity } = require('expo/config-plugins');

/** The name under which `index.ts` registers the app. */
const NAME = 'ruvoapp';

function setName(file, start) {
  if (!start.test(file.contents)) throw new Error(`Nothing in ${file.path} starts the script by its name.`);
  file.contents = file.contents.replace(start, `$1"${NAME}"`);
}

/** Lets the native side of both phones start the script under the app's own name; the template says "main". */
module.exports = config => {
  config = withMainActivity(config, file => {
    setName(file.modResults, /(getMainComponentName\(\): String = )"\w+"/);
    return file;
  });
  return withAppDelegate(config, file => {
    setName(file.modResults, /(withModuleName: )"\w+"/);
    return file;
  });
};
