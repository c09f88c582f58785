import './testPage';
import {cleanup, configure, getConfig} from '@testing-library/react';
import {afterEach, beforeEach, vi} from 'vitest';
import {OstrelAppManager} from '../@library/core/appManager';
import {markComponents} from '../@library/core/embedManager/registry';
import appEventBus, {markListeners} from '../@library/core/eventBus';
import {userInstance} from '../@library/common/session';
import {markBackHandlers} from '../platform/backKey';
import {PortalEvent, Toast} from '../vantel';

const {setImmediate: nextTurn} = globalThis;
const {asyncWrapper} = getConfig();
configure({
  // Only a fault waits this out, not a busy machine.
  asyncUtilTimeout: 10_000,
  // What is seen can be pressed: React gives a button its newest handler one turn after it has drawn it.
  asyncWrapper: wait =>
    asyncWrapper(async () => {
      const seen = await wait();
      await new Promise(resolve => void nextTurn(resolve));
      return seen;
    }),
});

let undo: (() => void)[] = [];
beforeEach(() => {
  // A question that the file before left open, such as one that follows a sign-in.
  PortalEvent.instance.clear();
  undo = [markListeners(), markBackHandlers(), markComponents(), OstrelAppManager.markApps()];
});

// Files share their modules, so whatever a test leaves behind would meet the next one.
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  Toast.remove();
  document.querySelectorAll('.system-alert, .system-toast').forEach(left => left.remove());
  userInstance.resetUser();
  appEventBus.resetStore();
  undo.forEach(step => step());
  localStorage.clear();
});
