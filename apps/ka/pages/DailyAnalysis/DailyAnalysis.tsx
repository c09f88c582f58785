import appEventBus from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {usePageNavigation} from '@library/core/navigation';
import {useEffect} from 'react';
import {inPreRelease, inTests, sessionEntry} from '../../components/webPage/address';
import {AnalysisPage} from '../../components/webPage/AnalysisPage';
import {collectDailyAnalysisFromTirrel, collectDailyAnalysisViewTime} from '../../components/webPage/events';
import {useDayPage} from '../../components/webPage/useDayPage';
import {useViewTime} from '../../components/webPage/waysOut';
import {settings} from '../../settings';

/** The figures of a day, of a department or of one salesperson. */
export function DailyAnalysis() {
  const {navigateNext} = usePageNavigation<'ka'>();
  const {finish} = useViewTime(collectDailyAnalysisViewTime);
  const {params, close, frame} = useDayPage({
    path: 'dailyAnalysis',
    query: (passed, isOnTab) => ({
      ...passed,
      ppeEnv: inPreRelease(passed['ppeEnv'] || settings.in('preRelease').dailyAnalysisLane),
      ppeWeb: inPreRelease(passed['ppeWeb']),
      quenbyEnv: inTests(passed['quenbyEnv']),
      ...sessionEntry('DailyAnalysis'),
      ...(isRecord(passed['saleInfo']) && passed['saleInfo']),
      hide_back: isOnTab ? '1' : '',
    }),
    onLeave: finish,
  });

  useEffect(() => {
    if (params['from'] === 'tirrel') collectDailyAnalysisFromTirrel(params['dept']);
  }, [params]);

  return (
    <AnalysisPage
      {...frame}
      title="日常分析"
      messages={{
        DAILY_BACK: close,
        DAILY_JUMP_2_SALE: saleInfo =>
          navigateNext({
            routeName: 'SaleDailyAnalysis',
            params: {saleInfo, fromType: 'inner'},
          }),
        DAILY_JUMP_2_AUDIT: filterInfo =>
          navigateNext({
            routeName: 'AuditData',
            params: {filterInfo, fromType: 'dailyAnalysis'},
          }),
        DAILY_JUMP_2_COMPANY_DETAILS: data =>
          navigateNext({
            routeName: 'CompanyDetails',
            params: data as {company_id: number},
          }),
        DAILY_JUMP_2_COMPANY_LIST: () =>
          appEventBus.appNavigate({
            appKey: 'ostrel_biz_app',
            routeName: 'LeaderDataListPage',
            params: {sorterField: 'rank', sorterAsc: true, cusMode: 'company'},
          }),
      }}
      onBrokenMessage={() => console.log('DailyAnalysis: a message that is no JSON')}
    />
  );
}
