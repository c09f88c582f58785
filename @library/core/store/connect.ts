import {type ComponentType, createContext} from 'react';
import {
  connect as plainConnect,
  createSelectorHook,
  createStoreHook,
  type ReactReduxContextValue,
} from 'react-redux';
import type {Dispatch, Reducer} from 'redux';
import {all, type Effect, fork} from 'redux-saga/effects';
import type {RootTask} from './mirrors';

export type StoreState = Readonly<Record<string, unknown>>;
export type Reducers = Readonly<Record<string, Reducer<any, any>>>;

/**
 * The context of the host's store. Micro-apps have their own store in the default context, so their pages read their
 * slices there and the navigation state here.
 */
export const context = createContext<ReactReduxContextValue | null>(null);

export const useHostStore = createStoreHook(context);
export const useHostSelector = createSelectorHook(context);

type Connect = <StateProps extends object, DispatchProps extends object = object>(
  mapState: ((state: any, own: any) => StateProps) | null,
  mapDispatch?: DispatchProps | ((dispatch: Dispatch, own: any) => DispatchProps) | null,
  options?: object,
) => <Props extends StateProps & DispatchProps>(
  Screen: ComponentType<Props>,
) => ComponentType<Omit<Props, keyof StateProps | keyof DispatchProps>>;

/** Binds a class component to the host's store, or to that of `options.context`. Nothing uses it yet. */
export const connect = ((mapState: unknown, mapDispatch: unknown, options?: object) =>
  (plainConnect as (...parts: unknown[]) => unknown)(mapState, mapDispatch, null, {
    context,
    ...options,
  })) as Connect;

/** One reducer over a record of slices. A slice that doesn't change keeps the whole record as it is. */
export function createRootReducer(reducers: Reducers = {}): Reducer<StoreState> {
  const slices = Object.entries(reducers);
  return (state = {}, action) => {
    const changed = slices
      .map(([key, reducer]) => [key, reducer(state[key], action)] as const)
      .filter(([key, slice]) => slice !== state[key]);
    return changed.length > 0 ? {...state, ...Object.fromEntries(changed)} : state;
  };
}

export function createRootSaga(sagas: readonly RootTask[] = []): RootTask {
  const started = [...sagas];
  return function* root(): Generator<Effect, void, any> {
    yield all(started.map(saga => fork(saga)));
  };
}
