import {errorReport} from '@library/common/monitoring';
import type {Id} from '@library/core/id';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {writeDate} from '@library/shared/dates';
import {call, getHttpError, isUnanswered, tellFailure} from '@library/shared/http';
import {NoticeCheckBox, useWorkToast} from '@library/shared/ui';
import type {RefObject} from 'react';
import {StyleSheet} from 'react-native';
import {Dialog, Toast, View} from 'vantel';
import {useUserType} from '../../hooks/useUserType';
import {dailyReportApi} from '../api';
import {dayChanged} from '../changes';
import {useDailyReportContext} from '../list/DailyReportContext';
import {convertDailyReportContent, validSummaryRequired} from '../model/content';
import {convertDailyReportReceiver} from '../model/receivers';
import type {DailyReportModule, DailyReportReceivers, SectionContents} from '../model/types';
import {ask} from './ask';
import {storeInTurn} from './drafts';
import {reportWritingEvents} from './events';
import {loadReminder, rememberReminder} from './reminder';
import {useCostCardFix} from './useCostCardFix';

type SubmitOptions = {
  reportDate: string;
  /** The id of the report that is edited. */
  reportId: Id | undefined;
  /** An earlier try had no answer, so the day may have a report. */
  isDoubtful: boolean;
  onDoubt: () => void;
  onStored: () => void;
  sections: readonly DailyReportModule[];
  contents: RefObject<SectionContents>;
  /** `undefined` as long as the receivers aren't loaded. */
  receivers: DailyReportReceivers | undefined;
  getDefaultDeptId: () => Promise<number | undefined>;
  /** True while a card's figures are loading. */
  isRequestingRef: RefObject<boolean>;
  isFormTirrelMessage: boolean;
};

/** Asks whether the report is to be sent, and whether its receivers are told. */
async function askForReport(reportDate: string): Promise<{isConfirmed: boolean; reminder: boolean}> {
  let reminder = await loadReminder();
  const isConfirmed = await ask({
    hasEqualAnswers: true,
    title: `确认提交${writeDate(reportDate, 'M月D日')}的日报?`,
    content: (
      <View style={styles.choice}>
        <NoticeCheckBox
          label="同时发送tirrel提醒收件人"
          checked={reminder}
          onChange={isChecked => rememberReminder((reminder = isChecked))}
        />
      </View>
    ),
  });
  return {isConfirmed, reminder};
}

/** Sends the report, once all that it needs is there, and shows it. */
export function useSubmit(options: SubmitOptions) {
  const {reportDate, reportId, sections, contents, receivers, isRequestingRef} = options;
  const user = useUserType();
  const {hotfixCostCard} = useCostCardFix(options.getDefaultDeptId);
  const {navigateReplace} = usePageNavigation<'ka'>();
  const {check: isInFront} = usePageInFront();
  const {updateMySendListRefreshFlag} = useDailyReportContext();
  const during = useWorkToast();

  const findStored = async () =>
    (await call(dailyReportApi.getDailyReportDetail, {creatorId: user.employeeId, reportDate}))?.reportId ||
    undefined;

  async function save(to: DailyReportReceivers, reminder: boolean): Promise<Id> {
    const storedId = reportId || (options.isDoubtful ? await findStored() : undefined);
    const modules = await hotfixCostCard(convertDailyReportContent(contents, sections));
    const report = {
      ...(storedId && {reportId: storedId}),
      reportDate,
      modules,
      reminder,
      ...convertDailyReportReceiver(to, user),
    };
    const savedId = await call(dailyReportApi.saveDailyReport, report).catch(async (error: unknown) => {
      // If only the answer is lost, another try would remind the receivers again.
      const isDoubtful = !storedId && isUnanswered(error);
      const arrived = isDoubtful && (await findStored().catch(() => undefined));
      if (!arrived) throw error;
      return arrived;
    });
    if (!savedId) throw new Error('The report was saved without an id');
    // Before the turn ends: a draft may wait for it.
    options.onStored();
    return savedId;
  }

  function showReport(savedId: Id) {
    const isNew = !reportId;
    // If the user has gone on to another page meanwhile, he stays there.
    if (isInFront()) {
      navigateReplace({
        routeName: 'DailyReportDetail',
        params: {
          reportId: savedId,
          reportDate,
          isFormTirrelMessage: options.isFormTirrelMessage,
          isNeedRefreshMySend: isNew,
        },
      });
    } else if (isNew) updateMySendListRefreshFlag();
    Toast.success(isNew ? '新建成功' : '编辑成功');
  }

  return useOneAtATime(
    async () => {
      if (isRequestingRef.current || sections.length === 0) return;
      const missing = sections.find(
        ({is_required}, section) => is_required && !validSummaryRequired(contents.current[section]?.data),
      );
      if (missing) return void Dialog.alert(`请填写${missing.module_name}内容`);

      if (!receivers) return void Dialog.alert('收件人尚未加载,请加载后再提交');

      const {isConfirmed, reminder} = await askForReport(reportDate);
      if (!isConfirmed) return;
      try {
        const stored = storeInTurn(reportDate, () => save(receivers, reminder));
        const savedId = await during('正在发布!', stored, {mask: true});
        dayChanged(reportDate);
        reportWritingEvents.collectSubmitNewReport('成功', {...user, reportId});
        showReport(savedId);
      } catch (error) {
        if (isUnanswered(error)) options.onDoubt();
        tellFailure(error, undefined, '提交失败');
        reportWritingEvents.collectSubmitNewReport('失败', user);
        errorReport(error, {position: 'ka_submit_report', ...getHttpError(error)});
      }
    },
    {sendsPage: true},
  );
}

const styles = StyleSheet.create({choice: {paddingTop: 8, paddingBottom: 20}});
