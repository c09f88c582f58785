import {nothing} from './startUp';

/** What pages get of an app that has started, for tests. */
export const started = {
  ...nothing,
  industryTree: [{code: 1, desc: '美妆'}],
  isLoading: false,
  hasFailed: false,
  reload() {},
};
