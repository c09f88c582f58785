import {isRecord} from '@library/core/isRecord';
import {sameContent} from 'vantel/inner';

export type Fields = Readonly<Record<string, unknown>>;

type RecordKind = {
  /** Whether the value with this name is a record whose fields count one by one. Their paths are "section/field". */
  isSection?: (name: string) => boolean;
  /** Groups of paths that only make sense together: if one is changed, all count as changed. */
  together?: readonly (readonly string[])[];
};

/** Tells the user's own changes from the rest of a record, which colleagues may change, too. */
export function ownChanges<Values extends object>({isSection = () => false, together = []}: RecordKind) {
  /** All values in one record, those of sections by their paths. */
  const flat = (values: object): Fields =>
    Object.fromEntries(
      Object.entries(values).flatMap(([name, value]) =>
        isSection(name) && isRecord(value)
          ? Object.entries(value).map(([field, own]) => [`${name}/${field}`, own])
          : [[name, value]],
      ),
    );

  function unflat(fields: Fields, start: Values): Partial<Values> {
    const values: Record<string, unknown> = {};
    for (const [path, value] of Object.entries(fields)) {
      const [name = '', field] = path.split('/');
      values[name] =
        field === undefined
          ? value
          : {...((values[name] ?? start[name as keyof Values]) as object), [field]: value};
    }
    return values as Partial<Values>;
  }

  /** The changed values by their paths. */
  function changesIn(values: Values, start: Values): Fields {
    const [now, then] = [flat(values), flat(start)];
    const isChanged = (path: string) => !sameContent(now[path], then[path]);
    const paths = new Set([
      ...Object.keys({...then, ...now}).filter(isChanged),
      ...together.filter(group => group.some(isChanged)).flat(),
    ]);
    return Object.fromEntries([...paths].map(path => [path, now[path]]));
  }

  return {
    flat,
    unflat,
    changesIn,
    /**
     * The newest version of a record with what the user has changed since `start`. Where a colleague has changed the
     * same, the user's counts: he has seen what he wrote. `sent` collects the paths of each try, whose answer may have
     * been lost: what stands there is the user's own, also after he has changed it back.
     */
    over(newest: Values, values: Values, start: Values, sent = new Set<string>()): Values {
      for (const path of Object.keys(changesIn(values, start))) sent.add(path);
      const now = flat(values);
      const fields = Object.fromEntries([...sent].map(path => [path, now[path]]));
      return {...newest, ...unflat(fields, newest)};
    },
  };
}
