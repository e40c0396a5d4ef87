import { snakeCase } from '../text/snakeCase';
import { errorText, type FetchResult, type Reject, type Resolve } from './fetchState';
import type { CaseReducers } from './sliceReducer';

export type EntityState<Name extends string, Data> = Record<Name, Data> &
  Record<`${Name}InProgress`, boolean> &
  Record<`${Name}Error` | `${Name}ErrorExtraInfo`, unknown> &
  Record<`${Name}Etag`, string | null>;

type EntityDefinitions<Name extends string, Data> = Record<
  `get${Capitalize<Name>}`,
  (
    data?: Record<string, unknown>,
    resolve?: Resolve<Data>,
    reject?: Reject,
  ) => {
    data?: Record<string, unknown>;
    resolve?: Resolve<Data>;
    reject?: Reject;
  }
> &
  Record<`get${Capitalize<Name>}Success`, (data: FetchResult<Data>) => { data: FetchResult<Data> }> &
  Record<`get${Capitalize<Name>}Fail` | `get${Capitalize<Name>}Error`, (error?: unknown) => { error: unknown }> &
  Record<`clear${Capitalize<Name>}`, () => object>;

type Construction<Name extends string, Data> = {
  entityName: Name;
  entityInitialValue?: Data;
  /** The slice's type prefix with its slash. */
  actionsPrefix: string;
  withEtag?: boolean;
};

/** State, action definitions and reducer steps of one entity that a slice fetches from the server. */
export class StoreEntity<Name extends string, Data = null> {
  readonly initialState: EntityState<Name, Data>;
  readonly actionDefinitions: EntityDefinitions<Name, Data>;
  /** They change the state in place, so they fit every slice that holds the entity. */
  readonly actions: Record<string, (state: EntityState<Name, Data>, action: object) => void>;

  constructor({ entityName, entityInitialValue, actionsPrefix, withEtag }: Construction<Name, Data>) {
    const x = entityName;
    const X = x.charAt(0).toUpperCase() + x.slice(1);
    const U = snakeCase(x).toUpperCase();
    const idle = { [`${x}InProgress`]: false, [`${x}Error`]: '', [`${x}ErrorExtraInfo`]: {} };
    const noEtag = withEtag ? { [`${x}Etag`]: null } : {};

    this.initialState = { [x]: entityInitialValue ?? null, ...idle, ...noEtag } as EntityState<Name, Data>;

    this.actionDefinitions = {
      [`get${X}`]: (data?: unknown, resolve?: unknown, reject?: unknown) => ({ data, resolve, reject }),
      [`get${X}Success`]: (data: unknown) => ({ data }),
      [`get${X}Fail`]: (error?: unknown) => ({ error }),
      [`get${X}Error`]: (error?: unknown) => ({ error }),
      [`clear${X}`]: () => ({}),
    } as unknown as EntityDefinitions<Name, Data>;

    const steps: CaseReducers<Record<string, unknown>> = {
      [`${actionsPrefix}GET_${U}`]: (state) => {
        Object.assign(state, { ...idle, [`${x}InProgress`]: true });
      },
      [`${actionsPrefix}GET_${U}_SUCCESS`]: (state, { data }: { data?: FetchResult<unknown> }) => {
        state[`${x}InProgress`] = false;
        if (!data?.isChanged) return;
        if (withEtag) state[`${x}Etag`] = data.etag ?? null;
        if (data.data) state[x] = data.data;
      },
      [`${actionsPrefix}GET_${U}_FAIL`]: (state, { error, extraInfo }) => {
        state[`${x}InProgress`] = false;
        state[`${x}Error`] = error;
        if (extraInfo) state[`${x}ErrorExtraInfo`] = extraInfo;
      },
      [`${actionsPrefix}GET_${U}_ERROR`]: (state, { error }) => {
        state[`${x}InProgress`] = false;
        state[`${x}Error`] = errorText(error);
      },
      [`${actionsPrefix}CLEAR_${U}`]: (state) => {
        Object.assign(state, { [x]: [], ...idle, ...noEtag });
      },
    };
    this.actions = steps as unknown as typeof this.actions;
  }
}
