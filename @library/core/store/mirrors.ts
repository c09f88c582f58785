import {type Effect, fork, take, cancel} from 'redux-saga/effects';
import type {Task} from 'redux-saga';
import {RESET_STORE_EVENT} from '../eventBus';
import {hostServices} from '../hostServices';

export type Action<Payload = any> = {type: string; payload: Payload};

export const createAction =
  <Payload = any>(type: string) =>
  (payload?: Payload): Action => ({type, payload});

type ActionTypes<Name extends string, Namespace extends string> = {
  readonly [N in Name]: `${N}_${Namespace}`;
};

/** Makes an action type ("load_VISIT_PLANS") and an action creator for each name. */
export function actionMirror<const Name extends string, const Namespace extends string>(
  names: readonly Name[],
  namespace: Namespace,
) {
  const actionTypes: Record<string, string> = {};
  const actions: Record<string, (payload?: any) => Action> = {};
  for (const name of names) {
    if (Object.hasOwn(actionTypes, name)) throw new Error(`You can not overwrite the key: ${name} `);
    actionTypes[name] = `${name}_${namespace}`;
    actions[name] = createAction(`${name}_${namespace}`);
  }
  return {
    actionTypes: actionTypes as ActionTypes<Name, Namespace>,
    actions: actions as {readonly [N in Name]: (payload?: any) => Action},
  };
}

/** Makes handlers that store the payload in one field of the state. */
export const fieldsOf =
  <State>() =>
  <Field extends keyof State>(field: Field) =>
  (state: State, {payload}: Action<State[Field]>): State => ({...state, [field]: payload});

type Handler<State> = (state: State, action: Action) => State;

/** The type of an action creator. It takes the payload that the handler's `action` declares. */
type Creator<Handlers, Type extends string> = Type extends keyof Handlers
  ? Handlers[Type] extends (...parts: infer Parts extends [state?: any, action?: Action]) => unknown
    ? Parts extends [state: any, action: Action<infer Payload>]
      ? unknown extends Payload
        ? (payload?: any) => Action
        : (payload: Payload) => Action<Payload>
      : () => Action
    : never
  : (payload?: any) => Action;

/** A slice of a store: its action types and creators, and a reducer from the handlers. */
export function reducerMirror<
  State,
  const Name extends string,
  const Namespace extends string,
  Handlers extends Partial<Record<`${NoInfer<Name>}_${NoInfer<Namespace>}`, Handler<NoInfer<State>>>>,
>(
  names: readonly Name[],
  namespace: Namespace,
  buildHandlers: (types: ActionTypes<Name, Namespace>) => Handlers,
  initial: State,
) {
  const {actionTypes, actions} = actionMirror(names, namespace);
  const handlers = new Map(Object.entries(buildHandlers(actionTypes)) as [string, Handler<State>][]);
  return {
    actionTypes,
    actions: actions as {readonly [N in Name]: Creator<Handlers, `${N}_${Namespace}`>},
    reducer(state: State = initial, action: {type: string}): State {
      const handle = handlers.get(action.type);
      return handle ? handle(state, action as Action) : state;
    },
  };
}

export type EffectTask = (action: Action) => Generator<Effect, unknown, any>;
export type RootTask = () => Generator<Effect, unknown, any>;

/** Runs one task per action type. A newer action of the same type stops the task that is still running. */
export function sagaMirror(tasks: Record<string, EffectTask>): RootTask {
  return function* root() {
    for (const [type, task] of Object.entries(tasks)) yield fork(watch, type, task);
  };
}

function* watch(type: string, task: EffectTask): Generator<Effect, void, any> {
  let running: Task | undefined;
  for (;;) {
    // A sign-out stops the task, too: it belongs to the former user.
    const action: Action = yield take([type, RESET_STORE_EVENT]);
    if (running) yield cancel(running);
    running = action.type === type ? yield fork(carryOut, task, action) : undefined;
  }
}

/** Reports a failed task. The store goes on listening. */
function* carryOut(task: EffectTask, action: Action): Generator<Effect, void, any> {
  try {
    yield* task(action);
  } catch (error) {
    hostServices.reportError(error, {position: action.type});
  }
}
