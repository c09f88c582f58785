import type {Backend} from '../backend';

const describe = (value: unknown) =>
  value instanceof File ? {name: value.name, type: value.type, size: value.size} : value;

/** A target for the uploads of web pages. It answers with the fields and files that have arrived, in their order. */
export const upload: Backend = {
  name: 'upload',
  roots: ['/upload'],
  needs: 'nothing',
  routes: {
    'POST /echo': ({body}) => ({
      code: 0,
      data: Object.fromEntries(Object.entries(body ?? {}).map(([name, value]) => [name, describe(value)])),
    }),
    'POST /fail': () => Response.json({code: 500}, {status: 500}),
  },
  succeed: answer => answer,
  refuse: ({code, message}) => ({code, message}),
};
