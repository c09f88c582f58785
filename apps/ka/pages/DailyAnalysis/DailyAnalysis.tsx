import {userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {isRecord} from '@library/core/isRecord';
import {PageContext, usePageNavigation} from '@library/core/navigation';
import {useContext, useEffect, useState} from 'react';
import {colors} from 'vantel';
import {analysisUrl, inPreRelease, inTests, sessionEntry} from '../../components/webPage/address';
import {AnalysisPage} from '../../components/webPage/AnalysisPage';
import {collectDailyAnalysisFromTirrel, collectDailyAnalysisViewTime} from '../../components/webPage/events';
import {useViewTime, useWaysOut} from '../../components/webPage/waysOut';
import {settings} from '../../settings';

type Params = Readonly<Record<string, unknown>>;

const addressOf = (params: Params, isOnTab: boolean) =>
  analysisUrl({
    path: 'dailyAnalysis',
    query: {
      ...params,
      ppeEnv: inPreRelease(params['ppeEnv'] || settings.in('preRelease').dailyAnalysisLane),
      ppeWeb: inPreRelease(params['ppeWeb']),
      quenbyEnv: inTests(params['quenbyEnv']),
      ...sessionEntry('DailyAnalysis'),
      ...(isRecord(params['saleInfo']) && params['saleInfo']),
      hide_back: isOnTab ? '1' : '',
    },
  });

/** The day of a department, or of one salesperson; also a tab of the host, where no header leads back. */
export function DailyAnalysis() {
  const page = useContext(PageContext);
  const [{params, isOnTab}] = useState(() => ({
    params: page?.params ?? {},
    isOnTab: page?.routeName === 'DailyAnalysisTab',
  }));
  const [uri] = useState(() => addressOf(params, isOnTab));
  const {navigateNext} = usePageNavigation<'ka'>();
  const {goBack, leaveApp, leaveTab} = useWaysOut();
  const {finish} = useViewTime(collectDailyAnalysisViewTime);

  useEffect(() => {
    if (params['from'] === 'tirrel') collectDailyAnalysisFromTirrel(params['dept']);
  }, [params]);

  function close() {
    finish();
    if (params['fromType'] === 'inner') goBack();
    else leaveApp();
  }
  return (
    <AnalysisPage
      title="日常分析"
      uri={uri}
      header={isOnTab ? 'never' : 'onTrouble'}
      onBack={close}
      onRequestClose={isOnTab ? leaveTab : undefined}
      recovers
      showProgressBar
      keyboardBehavior=""
      loadingColor={colors.primary_6}
      debug={{
        storageKey: `dailyAnalysisDebugPanel_${userInstance.getInfo().userId}`,
        restore: !params['ppeEnv'] && !params['ppeWeb'],
      }}
      messages={{
        DAILY_BACK: close,
        DAILY_JUMP_2_SALE: saleInfo =>
          navigateNext({
            routeName: 'SaleDailyAnalysis',
            key: 'SaleDailyAnalysis',
            params: {saleInfo, fromType: 'inner'},
          }),
        DAILY_JUMP_2_AUDIT: filterInfo =>
          navigateNext({
            routeName: 'AuditData',
            key: 'AuditData',
            params: {filterInfo, fromType: 'dailyAnalysis'},
          }),
        DAILY_JUMP_2_COMPANY_DETAILS: data =>
          navigateNext({
            routeName: 'CompanyDetails',
            key: 'CompanyDetails',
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
