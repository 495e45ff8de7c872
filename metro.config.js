const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { getTransformOptions } = config.transformer;

config.transformer.asyncRequireModulePath = './app/platform/code/import.js';

/** A module runs when it is first used, not when it is imported, so that the start runs only what it needs. */
config.transformer.getTransformOptions = async (entryPoints, options, ...rest) => {
  const { transform, ...others } = await getTransformOptions(entryPoints, options, ...rest);
  return { ...others, transform: { ...transform, inlineRequires: !options.dev } };
};

/** The settings of a build stand in what was transformed for it: a build with others must not take that. */
config.cacheVersion = Object.keys(process.env)
  .filter((name) => name.startsWith('EXPO_PUBLIC_'))
  .sort()
  .map((name) => `${name}=${process.env[name]}`)
  .join();

/** Our own in place of a package's. */
const REPLACED = { '../../modules/useElementLayout': `${__dirname}/app/platform/layoutEvents/index.web.ts` };

/** Inlined imports ask for the other build of a package that has two, so that both would be loaded. */
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(
    name === 'immer' ? { ...context, isESMImport: true } : context,
    REPLACED[name] ?? name,
    platform,
  );

module.exports = config;
