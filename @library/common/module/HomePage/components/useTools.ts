import {UPDATE_COMMON_TOOL} from '@library/common/constants/homePage';
import {getCommonToolsConfigV2} from '@library/common/services/commonTools';
import {pageInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {tryUntilThere} from '@library/core/tryUntilThere';
import {useEffect, useState} from 'react';

const ENOUGH = 10_000;

/** Of all such cards, so that one that is drawn anew doesn't ask again at once. */
let askedAt = Date.now();

/** The tools that the page configuration holds; asks for them when those are old. */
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

  // An answer that was lost doesn't mean that the user has no tools.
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
