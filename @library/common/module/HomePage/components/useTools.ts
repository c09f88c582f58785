import {UPDATE_COMMON_TOOL} from '@library/common/constants/homePage';
import {getCommonToolsConfigV2} from '@library/common/services/commonTools';
import {pageInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {useEffect, useState} from 'react';

const ENOUGH = 10_000;

/** The time of the latest request, shared by all cards, so that a card that is built anew doesn't repeat it. */
let askedAt = Date.now();

/** The tools from the page configuration. They are loaded again when they are old. */
export function useTools() {
  const [tools, setTools] = useState(pageInstance.getCommonToolConfigsV2);
  useEffect(() => {
    const read = () => setTools(pageInstance.getCommonToolConfigsV2());
    const subscription = appEventBus.addEventListener(UPDATE_COMMON_TOOL, read);
    const hasNone = pageInstance.getCommonToolConfigsV2().allCommonTool.length === 0;
    if (hasNone || Date.now() - askedAt > ENOUGH) {
      askedAt = Date.now();
      void getCommonToolsConfigV2().then(read);
    }
    return () => subscription.remove();
  }, []);

  // If the tools couldn't be loaded, the user may still have some.
  const isWithout = !pageInstance.hasToolsAnswer();
  useEffect(() => {
    if (!isWithout) return;
    return tryUntilThere(async () => {
      setTools(await getCommonToolsConfigV2());
      return pageInstance.hasToolsAnswer();
    });
  }, [isWithout]);
  return tools;
}
