import type {Operation} from './operations';

/** An answer of a business back end; a list tells how many rows there are in all. */
export type BizAnswer<Data> = {data?: Data | null; total?: number; msg?: string};

/** Calls a business back end. Whatever fails rejects, with the back end's text as `message`. */
export function fetchBizApi<Fields extends object, Data>(
  {backend, path}: Operation<Fields, Data>,
  fields?: NoInfer<Fields>,
): Promise<BizAnswer<Data>> {
  const present = Object.entries(fields ?? {}).filter(([, value]) => value !== undefined && value !== null);
  return backend.post(path, Object.fromEntries(present));
}
