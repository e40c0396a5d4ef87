import path from 'node:path';
// @ts-expect-error -- it has no types
import { combineSchemasInFileList } from '@react-native/codegen/lib/cli/combine/combine-js-to-schema';
import { at, readJson } from '../tools/project.mjs';
import type { Field, Kind } from './native/misfit';
import type { ModuleSpec } from './native/modules';

type Schema = {
  moduleName: string;
  aliasMap: Record<string, Kind>;
  spec?: {
    methods: { name: string; typeAnnotation: Kind & { params: Field[]; returnTypeAnnotation: Kind } }[];
    eventEmitters: { name: string; typeAnnotation: Kind }[];
  };
  components?: Record<string, { props: Field[] }>;
};

/** Where a package keeps its declarations, as it tells React Native's code generator. */
function specFolders(name: string): string[] {
  const folder = at('node_modules', name);
  const { codegenConfig } = readJson(path.join(folder, 'package.json'));
  if (!codegenConfig) return [];
  const sources: { jsSrcsDir?: string }[] = codegenConfig.libraries ?? [codegenConfig];
  return sources.map(({ jsSrcsDir = '.' }) => path.join(folder, jsSrcsDir));
}

const specOf = ({ aliasMap, spec }: Schema): ModuleSpec => ({
  aliases: aliasMap,
  methods: Object.fromEntries([
    ...spec!.methods.map(({ name, typeAnnotation: { params, returnTypeAnnotation: returns } }) => [
      name,
      { params, returns },
    ]),
    ...spec!.eventEmitters.map(({ name, typeAnnotation: returns }) => [name, { params: [], returns }]),
  ]),
});

/** Where both systems have a module of one name, its declaration's file is named after the system. */
const OTHERS = { android: /IOS\./, ios: /Android\./ };

/** What the packages' declarations say of their native modules and views. */
export function readSpecs(platform: keyof typeof OTHERS) {
  const folders = Object.keys(readJson(at('package.json')).dependencies).flatMap(specFolders);
  const schemas = Object.values(combineSchemasInFileList(folders, platform, OTHERS[platform]).modules) as Schema[];
  return {
    modules: Object.fromEntries(schemas.filter(({ spec }) => spec).map((one) => [one.moduleName, specOf(one)])),
    views: Object.assign({}, ...schemas.map(({ components }) => components)) as Record<string, { props: Field[] }>,
  };
}
