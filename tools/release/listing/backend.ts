// Stands in for the clients of back ends, which make their addresses only when they are asked.
import {
  type BackendOptions,
  businessBackend as usualBackend,
  type OperationOptions,
} from '../../../@library/common/http/business/backend';
import {ask} from './asked';

export function businessBackend(options: BackendOptions) {
  const backend = usualBackend(options);
  const {operation} = backend;
  return Object.assign(backend, {
    operation(path: string, how?: OperationOptions) {
      ask((options.prefix ?? '') + path, options.host);
      return operation.call(backend, path, how);
    },
  });
}
