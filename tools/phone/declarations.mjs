// Which native modules there are and what native views accept: the libraries' own declarations, and the rules of styles.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';

const fromProject = createRequire(new URL('../../package.json', import.meta.url));
const fromReactNative = createRequire(fromProject.resolve('react-native/package.json'));
const packages = dirname(dirname(fromProject.resolve('react-native/package.json')));

const TYPES = {
  BooleanTypeAnnotation: 'boolean',
  DoubleTypeAnnotation: 'number',
  FloatTypeAnnotation: 'number',
  Int32TypeAnnotation: 'number',
  StringEnumTypeAnnotation: 'string',
  StringTypeAnnotation: 'string',
};

/** The names that Expo's packages give their modules in their Kotlin or Swift. */
const readExpoModules = (system) =>
  readdirSync(packages)
    .map((name) => join(packages, name, system))
    .filter((folder) => existsSync(join(folder, '..', 'expo-module.config.json')) && existsSync(folder))
    .flatMap((folder) => readdirSync(folder, { recursive: true }).map((file) => join(folder, file)))
    .filter((file) => /\.(kt|swift)$/.test(file))
    .flatMap((file) => {
      const source = readFileSync(file, 'utf8');
      const [, name, constant] = /ModuleDefinition\s*\{.*?\bName\((?:"(\w+)"|(\w+))\)/s.exec(source) ?? [];
      return name ?? (constant && source.match(`${constant}\\b.*= "(\\w+)"`)?.[1]) ?? [];
    });

/**
 * What the installed packages bring to this system: the names of their `expoModules` and `nativeModules`,
 * and their `views` as `{ RNCWebView: { decelerationRate: 'number', … }, … }`.
 */
export const readDeclarations = (system) => {
  const { combineSchemasInFileList } = fromReactNative('@react-native/codegen/lib/cli/combine/combine-js-to-schema');
  const views = {};
  const nativeModules = [];
  for (const dependency of Object.keys(fromProject('./package.json').dependencies)) {
    const { codegenConfig } = JSON.parse(readFileSync(join(packages, dependency, 'package.json'), 'utf8'));
    if (!codegenConfig) continue;
    const folders = (codegenConfig.libraries ?? [codegenConfig]).map((each) =>
      join(packages, dependency, each.jsSrcsDir),
    );
    for (const { components = {}, moduleName } of Object.values(combineSchemasInFileList(folders, system).modules)) {
      // React Native also declares what only the other system, or only a development build, has.
      if (moduleName && dependency !== 'react-native') nativeModules.push(moduleName);
      for (const [name, { props, paperComponentName = name }] of Object.entries(components))
        views[paperComponentName] = Object.fromEntries(
          props.map((prop) => [prop.name, TYPES[prop.typeAnnotation.type]]),
        );
    }
  }
  return { views, nativeModules, expoModules: readExpoModules(system) };
};

const NUMBER = /^(fontSize|lineHeight|letterSpacing|opacity|flex|flexGrow|flexShrink|zIndex|elevation|border\w*Width)$/;
const LENGTH =
  /^((min|max)?(width|height)|(margin|padding)\w*|top|right|bottom|left|\w*gap|flexBasis|border\w*Radius)$/i;

/** What is wrong with the properties that reach a native view, a sentence each. */
export const faultsOfProps = (declarations, view, props) =>
  Object.entries(props ?? {}).flatMap(([name, value]) => {
    if (value === null || value === undefined) return [];
    const declared = declarations.views[view] ?? {};
    const refuse = (wanted) => [`${view} is given ${name}: ${JSON.stringify(value)}, and takes ${wanted}.`];
    const type = name in declared ? declared[name] : NUMBER.test(name) && 'number';
    if (type) return typeof value === type ? [] : refuse(`a ${type}`);
    const isText = typeof value === 'string' && LENGTH.test(name) && !(name in declared);
    return isText && !/^(auto|-?[\d.]+%)$/.test(value) ? refuse('a number or a percentage') : [];
  });

const colourOf = fromReactNative('@react-native/normalize-colors');

/** A colour that React Native can't read never reaches the view, so it is looked for in the style as written. */
export const faultsOfStyle = (view, style) =>
  [style]
    .flat(Number.POSITIVE_INFINITY)
    .flatMap((part) => Object.entries(part || {}))
    .filter(([name, value]) => /color$/i.test(name) && value && typeof value === 'string' && colourOf(value) === null)
    .map(([name, value]) => `${view} is given ${name}: "${value}", which is no colour on a phone.`);
