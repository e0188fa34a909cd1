// What native modules and views the app finds on each phone, read from the packages' own native sources.
import { execFileSync } from 'node:child_process';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { FlowParser } from '@react-native/codegen/lib/parsers/flow/parser';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser';
import { expoEnv, root } from '../scripts/lib.mjs';

export type Platform = 'android' | 'ios';

export interface Method {
  answers: string;
  /** The kind of each argument, with a "?" before those that may be left out. */
  takes: string[];
}

export interface ExpoShape {
  functions: string[];
  promises: string[];
  values: string[];
  /** Of its view. */
  props: string[];
  events: string[];
  classes: Record<string, ExpoShape>;
}

export interface Packages {
  modules: Record<string, Record<string, Method>>;
  expo: Record<string, ExpoShape>;
  views: string[];
}

const packages = path.join(root, 'node_modules');
const read = (file: string) => readFileSync(file, 'utf8');
const filesIn = (folder: string, name: RegExp): string[] =>
  !existsSync(folder)
    ? []
    : readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
        const file = path.join(folder, entry.name);
        if (!entry.isDirectory()) return name.test(entry.name) ? [file] : [];
        return /^(node_modules|__tests__|example|lib|dist|build)$/.test(entry.name)
          ? []
          : filesIn(file, name);
      });

// ---- Modules of React Native's kind: their types say what each method takes and answers ----

const given = (type: any) => (type.type === 'NullableTypeAnnotation' ? type.typeAnnotation : type);
const kind = (type: any): string => given(type).type.replace('TypeAnnotation', '');
const methodOf = ({ name, typeAnnotation }: any): [string, Method] => {
  const { params, returnTypeAnnotation } = given(typeAnnotation);
  const takes = params.map((param: any) => {
    const isFree = param.optional || param.typeAnnotation !== given(param.typeAnnotation);
    return (isFree ? '?' : '') + kind(param.typeAnnotation);
  });
  const isEmpty = /Void/.test(returnTypeAnnotation.elementType?.type);
  return [name, { answers: isEmpty ? 'PromiseOfNothing' : kind(returnTypeAnnotation), takes }];
};

function modulesOf(file: string): Packages['modules'] {
  const { modules } = (/\.js$/.test(file) ? new FlowParser() : new TypeScriptParser()).parseFile(file);
  return Object.fromEntries(
    Object.values<any>(modules)
      .filter(module => module.type === 'NativeModule')
      .map(({ moduleName, spec }) => [
        moduleName,
        Object.fromEntries([
          ...spec.methods.map(methodOf),
          ...(spec.eventEmitters ?? []).map(({ name }: any) => [
            name,
            { answers: 'EventEmitter', takes: [] },
          ]),
        ]),
      ]),
  );
}

const isSpec = (file: string) => !/\.d\.ts$|\.web\./.test(file) && /extends TurboModule/.test(read(file));

/** Those of React Native itself: it declares more than either phone has. */
function ownModules(platform: Platform) {
  const own = path.join(packages, 'react-native');
  const native = (
    platform === 'android'
      ? filesIn(path.join(own, 'ReactAndroid/src/main/java'), /\.(kt|java)$/)
      : ['React', 'Libraries', 'ReactApple'].flatMap(folder => filesIn(path.join(own, folder), /\.mm?$/))
  )
    .map(read)
    .join('\n');
  const inBoth = /^Native(ReactNativeFeatureFlags|Microtasks|IdleCallbacks|DOM|Performance)Cxx$/;
  const isThere = (module: string, file: string) => {
    if (inBoth.test(module)) return true;
    return platform === 'android'
      ? new RegExp(`\\b${path.basename(file, '.js')}Spec\\b|NAME(: String)? = "${module}"`).test(native)
      : new RegExp(
          `RCT_EXPORT_MODULE\\((RCT)?${module}\\)|@implementation (RCT)?${module}(Manager|Module)?\\b`,
        ).test(native);
  };
  const others = platform === 'android' ? /IOS\.js$/ : /Android\.js$/;
  return ['specs_DEPRECATED/modules', 'webapis', 'featureflags/specs']
    .flatMap(folder => filesIn(path.join(own, 'src/private', folder), /\.js$/))
    .filter(file => !others.test(file) && isSpec(file))
    .flatMap(file => Object.entries(modulesOf(file)).filter(([name]) => isThere(name, file)));
}

// ---- Expo's modules say their shape in a language of their own ----

const newShape = (): ExpoShape => ({
  functions: [],
  promises: [],
  values: [],
  props: [],
  events: [],
  classes: {},
});
const definitions: [RegExp, Exclude<keyof ExpoShape, 'classes'>][] = [
  [/^\s*(?:Static)?Function\b[^(]*\("([^"]+)"/, 'functions'],
  [/^\s*(?:Static)?AsyncFunction\b[^(]*\("([^"]+)"/, 'promises'],
  [/^\s*(?:Constant|Property)\b[^(]*\("([^"]+)"/, 'values'],
  [/^\s*(Constants)\b/, 'values'],
  [/^\s*Prop\b[^(]*\("([^"]+)"/, 'props'],
];

function expoModulesOf(text: string) {
  const modules: Packages['expo'] = {};
  let module: ExpoShape | undefined;
  let open: { shape: ExpoShape; depth: number }[] = [];
  let depth = 0;
  for (const line of text.split('\n').map(full => full.replace(/\/\/.*$/, ''))) {
    const [, given, constant] = line.match(/^\s*Name\((?:"([^"]+)"|(\w+))\)/) ?? [];
    const name = given ?? (constant && text.match(new RegExp(`\\b${constant}\\b[^=\\n]*= "([^"]+)"`))?.[1]);
    if (name) [module, open, depth] = [(modules[name] = newShape()), [], 0];
    if (!module) continue;
    const shape = open.at(-1)?.shape ?? module;
    for (const [form, part] of definitions) {
      const found = line.match(form)?.[1];
      if (found) (part === 'props' ? module : shape)[part].push(found);
    }
    if (/^\s*(Events\()?"on[A-Z]/.test(line)) {
      module.events.push(...[...line.matchAll(/"(on\w+)"/g)].map(([, event]) => event));
    }
    const inner = line.match(/^\s*(Class|View)\b[^"(]*\(?\s*(?:"([^"]+)"|([\w.]+?)(?:::class|\.self))?/);
    if (inner) {
      open.push({ shape: newShape(), depth });
      if (inner[1] === 'Class') module.classes[inner[2] ?? inner[3]] = open.at(-1)!.shape;
    }
    for (const sign of line) {
      if (sign === '{') depth++;
      if (sign === '}' && --depth <= (open.at(-1)?.depth ?? -1)) open.pop();
    }
  }
  return modules;
}

function expoModules(platform: Platform) {
  const args = ['node_modules/expo/bin/autolinking', 'resolve', '--platform', platform, '--json'];
  const linked = execFileSync(process.execPath, args, {
    cwd: root,
    env: { ...process.env, ...expoEnv, CI: '1' },
  }).toString();
  return JSON.parse(linked)
    .modules.flatMap(({ packageName }: { packageName: string }) =>
      filesIn(path.join(packages, packageName, platform), platform === 'android' ? /\.kt$/ : /\.swift$/),
    )
    .map(read)
    .filter((text: string) => /ModuleDefinition|definition\(\)/.test(text))
    .map(expoModulesOf);
}

/** Reading takes some seconds, so it is kept until the packages change. */
export function readPackages(platform: Platform): Packages {
  const kept = path.join(
    packages,
    `.cache/phone/${platform}-${read(path.join(packages, '.installed'))}.json`,
  );
  if (existsSync(kept)) return JSON.parse(read(kept));
  const { dependencies } = JSON.parse(read(path.join(root, 'package.json')));
  const names = Object.keys(dependencies).filter(name => !/^react-native(-web)?$/.test(name));
  const sources = names.flatMap(name => filesIn(path.join(packages, name), /\.(js|tsx?)$/));
  const components = [...sources, ...filesIn(path.join(packages, 'react-native/src'), /\.js$/)]
    .concat(filesIn(path.join(packages, 'react-native/Libraries'), /\.js$/))
    .flatMap(file => [...read(file).matchAll(/codegenNativeComponent(?:<[^>(]*>)?\(\s*'(\w+)'/g)]);
  const found: Packages = {
    modules: Object.fromEntries([
      ...ownModules(platform),
      ...sources.filter(isSpec).flatMap(file => Object.entries(modulesOf(file))),
    ]),
    expo: Object.assign({}, ...expoModules(platform)),
    views: [...new Set(components.map(([, name]) => name))],
  };
  mkdirSync(path.dirname(kept), { recursive: true });
  writeFileSync(kept, JSON.stringify(found));
  return found;
}

/** React Native's own switches as its stable release sets them. */
export function readFeatureFlags(): Record<string, boolean | number> {
  const folder = path.join(packages, 'react-native/ReactCommon/react/featureflags');
  const text = ['Defaults', 'OverridesOSSStable'].map(name =>
    read(path.join(folder, `ReactNativeFeatureFlags${name}.h`)),
  );
  return Object.fromEntries(
    [...text.join('').matchAll(/(\w+)\(\) override\s*\{\s*return ([^;]+);/g)].map(([, name, value]) => [
      name,
      value === 'true' || (value !== 'false' && Number(value)),
    ]),
  );
}
