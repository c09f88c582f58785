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
/** Long enough for a busy machine: only a fault takes this time. */
const LONGEST = 10_000;
configure({
  asyncUtilTimeout: LONGEST,
  // React gives a button its newest handler one turn after drawing it. Waiting for that lets a test press what it has
  // found.
  asyncWrapper: wait =>
    asyncWrapper(async () => {
      const seen = await wait();
      await new Promise(resolve => void nextTurn(resolve));
      return seen;
    }),
});

// Vitest itself would give up after a second.
const {waitFor} = vi;
vi.waitFor = (look, options = {timeout: LONGEST}) => waitFor(look, options);

let undo: (() => void)[] = [];
beforeEach(() => {
  // Removes a question that the file before left open, such as the one that follows a sign-in.
  PortalEvent.instance.clear();
  undo = [markListeners(), markBackHandlers(), markComponents(), OstrelAppManager.markApps()];
});

// Test files share their modules, so each test must take back its changes.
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
