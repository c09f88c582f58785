import {userInstance} from '@library/common/session';
import {isRecord} from '@library/core/isRecord';
import {inPreRelease, inTests} from '../../components/webPage/address';
import {AnalysisPage} from '../../components/webPage/AnalysisPage';
import {useDayPage} from '../../components/webPage/useDayPage';
import {settings} from '../../settings';

const preReleaseLane = settings.in('preRelease').selfDailyAnalysisLane;
const testLane = settings.in('test').selfDailyAnalysisLane;

/** The figures of a day, which salespeople arrange themselves. */
export function SelfDailyAnalysis() {
  const {frame} = useDayPage({
    path: 'selfDailyAnalysis',
    query: (passed, isOnTab) => ({
      ...passed,
      ppeEnv: inPreRelease(passed['ppeEnv'] || preReleaseLane),
      ppeWeb: inPreRelease(passed['ppeWeb'] || preReleaseLane),
      quenbyEnv: inTests(passed['quenbyEnv'] || testLane),
      // Only this page takes the token unscrambled.
      zornToken: userInstance.getToken(),
      ...(isRecord(passed['saleInfo']) && passed['saleInfo']),
      hide_back: isOnTab ? '1' : '',
      autoJump: isOnTab ? '1' : '0',
    }),
  });
  return <AnalysisPage {...frame} title={settings.selfDailyAnalysisTitle} />;
}
