// What native views accept: the libraries' own declarations, and the rules of styles.
import { existsSync, readFileSync } from 'node:fs';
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

/** `{ RNCWebView: { decelerationRate: 'number', … }, … }`, of every dependency that declares native views. */
export const readDeclarations = (system) => {
  const { combineSchemasInFileList } = fromReactNative('@react-native/codegen/lib/cli/combine/combine-js-to-schema');
  const folders = Object.keys(fromProject('./package.json').dependencies).flatMap((name) => {
    const { codegenConfig } = JSON.parse(readFileSync(join(packages, name, 'package.json'), 'utf8'));
    const libraries = codegenConfig ? (codegenConfig.libraries ?? [codegenConfig]) : [];
    return libraries.map(({ jsSrcsDir }) => join(packages, name, jsSrcsDir)).filter(existsSync);
  });
  const views = {};
  for (const { components = {} } of Object.values(combineSchemasInFileList(folders, system).modules))
    for (const [name, { props, paperComponentName = name }] of Object.entries(components))
      views[paperComponentName] = Object.fromEntries(props.map((prop) => [prop.name, TYPES[prop.typeAnnotation.type]]));
  return views;
};

const NUMBER = /^(fontSize|lineHeight|letterSpacing|opacity|flex|flexGrow|flexShrink|zIndex|elevation|border\w*Width)$/;
const LENGTH =
  /^((min|max)?(width|height)|(margin|padding)\w*|top|right|bottom|left|\w*gap|flexBasis|border\w*Radius)$/i;

/** What is wrong with the properties that reach a native view, a sentence each. */
export const faultsOfProps = (declarations, view, props) =>
  Object.entries(props ?? {}).flatMap(([name, value]) => {
    if (value === null || value === undefined) return [];
    const declared = declarations[view] ?? {};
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
