import type {EntityType} from './api';

export const titles = {company: '公司', uid: 'UID', poi: 'POI'} satisfies Record<EntityType, string>;
