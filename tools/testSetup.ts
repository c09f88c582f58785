import './testPage';
import {cleanup} from '@testing-library/react';
import {afterEach, vi} from 'vitest';
import appEventBus from '../@library/core/eventBus';
import {pageInstance, userInstance} from '../@library/common/session';
import {Toast} from '../vantel';

// Files share their modules, so whatever a test leaves of its user would meet the next one.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Toast.remove();
  userInstance.resetUser();
  userInstance.isAuditorRole = false;
  userInstance.setNewHomePageBeta(false);
  userInstance.setABTestConfig({});
  pageInstance.setAppLayoutPageNew(undefined);
  appEventBus.resetStore();
  localStorage.clear();
});
