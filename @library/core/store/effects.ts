// The effects for tasks of `sagaMirror`, with types. They are used with `yield*`: `const rows = yield*
// call(visitApi.list, query)`.
import {
  type Effect,
  call as callEffect,
  delay as delayEffect,
  put as putEffect,
  select as selectEffect,
} from 'redux-saga/effects';
import type {Action} from './mirrors';

export function* call<Args extends unknown[], Result>(
  what: (...args: Args) => Result,
  ...args: Args
): Generator<Effect, Result extends Generator<any, infer Returned, any> ? Returned : Awaited<Result>, any> {
  return yield callEffect(what as (...args: unknown[]) => unknown, ...args);
}

export function* put(action: Action): Generator<Effect, void, any> {
  yield putEffect(action);
}

export function* select<State, Selected>(
  selector: (state: State) => Selected,
): Generator<Effect, Selected, any> {
  return yield selectEffect(selector as (state: unknown) => Selected);
}

export function* delay(milliseconds: number): Generator<Effect, void, any> {
  yield delayEffect(milliseconds);
}
