import {API_HOST_PPE_SWITCH, API_HOST_PROD_SWITCH} from '@library/common/config';
import {appStorage, getObjectItem, userInstance} from '@library/common/session';
import type {Id} from '@library/core/id';
import type {AreaScope, ConfigurableViewConfig} from './types';

const environment = !API_HOST_PROD_SWITCH ? 'quenby' : API_HOST_PPE_SWITCH ? 'ppe' : 'prod';

function scopeKey(scope: AreaScope): string {
  if (scope && 'deptId' in scope) return String(scope.deptId);
  if (scope && 'salesId' in scope) return String(scope.salesId);
  return String((userInstance.getUsingInfo() ?? userInstance.getInfo()).employeeId);
}

/** The stored card lists, with which the areas begin at the next start. */
export const ConfigurableViewCache = {
  getKey: (moduleId: Id, scope: AreaScope) =>
    `${scopeKey(scope)}_OSTREL_CONFIGURABLE_VIEW_STORAGE_KEY_${moduleId}_${environment}`,
  async get(key: string): Promise<ConfigurableViewConfig | null> {
    const stored = await getObjectItem<Partial<ConfigurableViewConfig>>(key, {});
    return Array.isArray(stored.components) ? (stored as ConfigurableViewConfig) : null;
  },
  save: (key: string, config: ConfigurableViewConfig) => appStorage.setItem(key, JSON.stringify(config)),
};
