import {UPDATE_COMMON_TOOL} from '@library/common/constants/homePage';
import {getCommonToolsConfigV2} from '@library/common/services/commonTools';
import {pageInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {useCallback, useEffect, useState} from 'react';
import {useFailedLoad} from 'vantel';

const ENOUGH = 10_000;

/** The time of the latest request, shared by all cards, so that a card that is built anew doesn't repeat it. */
let askedAt = Date.now();

/** The tools from the page configuration. They are loaded again when they are old. */
export function useTools() {
  const [tools, setTools] = useState(pageInstance.getCommonToolConfigsV2);
  const load = useCallback(() => {
    askedAt = Date.now();
    void getCommonToolsConfigV2().then(setTools);
  }, []);
  useEffect(() => {
    const subscription = appEventBus.addEventListener(UPDATE_COMMON_TOOL, () =>
      setTools(pageInstance.getCommonToolConfigsV2()),
    );
    const hasNone = pageInstance.getCommonToolConfigsV2().allCommonTool.length === 0;
    if (hasNone || Date.now() - askedAt > ENOUGH) load();
    return () => subscription.remove();
  }, [load]);
  useFailedLoad(!pageInstance.hasToolsAnswer(), load);
  return tools;
}
