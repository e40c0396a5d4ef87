// Follows FileSystemPath.kt, FileSystemFile.kt, FileSystemDirectory.kt
// Follows FileSystemPath.swift, FileSystemFile.swift, FileSystemDirectory.swift
import { refusal } from './answers';
import type { PartContext } from '.';
import type { ViewNode } from './views';

/** When each file in the app's cache was written, by its address. */
export type Files = Record<string, number>;

const CACHES = {
  android: 'file:///data/user/0/se.ermoloven.ermoloven/cache/',
  ios: 'file:///var/mobile/Containers/Data/Application/1/Library/Caches/',
};

/** A grey pixel: the service refuses what is no picture. */
const PIXEL = 'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAAAAAA6fptVAAAACklEQVR4nGM4AwAAzgDN1GaQsAAAAABJRU5ErkJggg==';

/** The app's cache, in which packages leave what was taken, picked and edited. */
export function createFiles({ phone: { platform, files }, clock, reportFault }: PartContext) {
  const cache = CACHES[platform];
  let written = 0;

  /** Refuses the address of a file that is gone. */
  function expectThere(address: string) {
    if (address.startsWith(cache) && !(address in files)) throw refusal(`There is no file ${address}`);
  }

  class SystemPath {
    constructor(readonly uri: string) {}
    validatePath() {}
  }
  class FileSystemFile extends SystemPath {
    get exists() {
      return this.uri in files;
    }
    get modificationTime() {
      return files[this.uri] ?? null;
    }
    async base64() {
      expectThere(this.uri);
      return PIXEL;
    }
    delete() {
      expectThere(this.uri);
      delete files[this.uri];
    }
  }
  class FileSystemDirectory extends SystemPath {
    constructor(uri: string) {
      super(uri.replace(/\/?$/, '/'));
    }
    listAsRecords() {
      const inside = Object.keys(files).filter((address) => address.startsWith(this.uri));
      return inside.map((uri) => ({ isDirectory: false, uri }));
    }
    get exists() {
      return this.listAsRecords().length > 0;
    }
  }

  return {
    modules: {
      FileSystem: {
        FileSystemFile,
        FileSystemDirectory,
        cacheDirectory: cache,
        documentDirectory: cache.replace(/[^/]+\/$/, 'documents/'),
      },
    },
    onCreate({ viewName, props }: ViewNode) {
      if (!/Image/.test(viewName)) return;
      for (const { uri } of [props.source ?? []].flat() as { uri?: string }[]) {
        if (uri?.startsWith(cache) && !(uri in files)) reportFault(`A picture is shown whose file is gone: ${uri}`);
      }
    },
    expectThere,

    /** Writes one, and gives its address. */
    write(folder: string, ending = 'jpg') {
      const address = `${cache}${folder}/${clock.date()}-${++written}.${ending}`;
      files[address] = clock.date();
      return address;
    },
    /** In the app's cache, as `Camera/1.jpg`. */
    list: () => Object.keys(files).map((address) => address.slice(cache.length)),
  };
}
