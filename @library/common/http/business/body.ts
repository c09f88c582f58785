import {isRecord} from '@library/core/isRecord';
import {lastSegment, openFile, plainPath} from '@platform/files';

/** The form in which a request's body is sent. `files` keeps the values as they are. */
export type BodyForm = 'json' | 'form' | 'files';
/** How a form sends a list: as one text, as several fields of the same name, or as `name[0]`, `name[1]` … */
export type FormLists = 'text' | 'repeated' | 'indexed';

/** A picked file as the phone's services describe it. */
export type PickedFile = {uri: string; name?: string; type?: string};

const isPickedFile = (value: unknown): value is PickedFile =>
  isRecord(value) && typeof value['uri'] === 'string';

function partOf(value: unknown, form: BodyForm): Promise<Blob> | Blob | string {
  if (value instanceof Blob) return value;
  if (isPickedFile(value)) {
    const {uri, name = lastSegment(uri), type} = value;
    return openFile(plainPath(uri), {name, ...(type && {type})});
  }
  return form === 'form' && typeof value === 'object' ? JSON.stringify(value) : String(value);
}

function partsOf([name, value]: [string, unknown], lists: FormLists): [string, unknown][] {
  if (!Array.isArray(value) || lists === 'text') return [[name, value]];
  return value.map((one, at) => [lists === 'indexed' ? `${name}[${at}]` : name, one]);
}

/** Makes a multipart form. If the caller has made one already, that is used. */
export async function toForm(fields: object, form: BodyForm, lists: FormLists): Promise<FormData> {
  if (fields instanceof FormData) return fields;
  const body = new FormData();
  const parts = Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .flatMap(entry => partsOf(entry, lists));
  for (const [name, value] of parts) body.append(name, await partOf(value, form));
  return body;
}
