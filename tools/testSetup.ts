import './testPage';
import {cleanup} from '@testing-library/react';
import {afterEach, vi} from 'vitest';
import appEventBus from '../@library/core/eventBus';
import {userInstance} from '../@library/common/session';
import {Toast} from '../vantel';

// Files share their modules, so whatever a test leaves of its user would meet the next one.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Toast.remove();
  document.querySelectorAll('.system-alert, .system-toast').forEach(left => left.remove());
  userInstance.resetUser();
  appEventBus.resetStore();
  localStorage.clear();
});
