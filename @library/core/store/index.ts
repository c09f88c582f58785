export {context, connect, createRootReducer, createRootSaga, useHostSelector, useHostStore} from './connect';
export type {Reducers, StoreState} from './connect';
export {call, delay, put, select} from './effects';
export {type AppStore, default as storeFactory, type SlicesOf} from './factory';
export {
  type Action,
  actionMirror,
  createAction,
  type EffectTask,
  fieldsOf,
  reducerMirror,
  type RootTask,
  sagaMirror,
} from './mirrors';
export {keepLatest} from './keepLatest';
export {StoreEmitter, useEmitterState} from './StoreEmitter';
export {createStorePersist, type PersistConfig, updateReducers} from './persist';
export {watch} from './watch';
