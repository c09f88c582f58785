import {
  applyMiddleware,
  legacy_createStore as createStore,
  type Middleware,
  type Reducer,
  type Store,
} from 'redux';
import createSagaMiddleware from 'redux-saga';
import {RESET_STORE_EVENT} from '../eventBus';
import {hostServices} from '../hostServices';
import {isRecord} from '../isRecord';
import {onUserReset} from '../userReset';
import {createRootReducer, createRootSaga, type Reducers, type StoreState} from './connect';
import type {RootTask} from './mirrors';
import {createStorePersist, type PersistConfig, REHYDRATE, updateReducers} from './persist';

/** The state of a store with these reducers. */
export type SlicesOf<Slices extends Reducers> = {readonly [Name in keyof Slices]: ReturnType<Slices[Name]>};

export type AppStore<State = StoreState> = Store<State> & {
  injectReducers(more: Reducers): void;
  injectSagas(sagas: readonly RootTask[]): void;
};

/** Lays a stored slice over the present one, because the app may have added fields since it was stored. */
function layOver(state: StoreState = {}, stored: StoreState): StoreState {
  const slices = Object.entries(stored).map(([key, slice]) => {
    const now = state[key];
    return [key, isRecord(slice) && isRecord(now) ? {...now, ...slice} : slice];
  });
  return {...state, ...Object.fromEntries(slices)};
}

/** The root reducer. The reset action empties the store; a rehydration lays the stored slices over the state. */
function rootReducer(reducers: Reducers): Reducer<StoreState> {
  const combined = createRootReducer(reducers);
  return (state, action) => {
    if (action.type === RESET_STORE_EVENT) return combined(undefined, action);
    if (action.type === REHYDRATE)
      return layOver(state, (action as unknown as {payload: StoreState}).payload);
    return combined(state, action);
  };
}

/** Makes the host's store and every micro-app's. */
export default function storeFactory<Slices extends Reducers>(
  reducers: Slices,
  sagas?: readonly RootTask[],
  middlewares: readonly Middleware[] = [],
  persistence?: PersistConfig,
): AppStore<SlicesOf<Slices>> {
  const tasks =
    sagas && createSagaMiddleware({onError: error => hostServices.reportError(error, {position: 'store'})});
  const store = createStore(
    rootReducer(reducers),
    {},
    applyMiddleware(...(tasks ? [tasks] : []), ...middlewares),
  );
  if (sagas) tasks?.run(createRootSaga(sagas));
  onUserReset(() => store.dispatch({type: RESET_STORE_EVENT}));
  if (persistence) void updateReducers(store, createStorePersist(persistence));

  return Object.assign(store as Store<SlicesOf<Slices>>, {
    // Adds reducers to those from the store's creation, and removes those of an earlier call.
    injectReducers: (more: Reducers) => store.replaceReducer(rootReducer({...reducers, ...more})),
    injectSagas: (more: readonly RootTask[]) => void tasks?.run(createRootSaga(more)),
  });
}
