import {Container} from '@library/components';
import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {LoadState} from '@library/shared/ui';
import {useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';
import {Button, type Theme, useTheme, View} from 'vantel';
import {usePlanningContext} from '../../app/PlanningContext';
import {WithUser} from '../../app/WithUser';
import {ask} from '../../daily/create/ask';
import {CardContainers} from '../../daily/cards/CardContainers';
import {DailyReportCreateHeader} from '../../daily/create/DailyReportCreateHeader';
import {DraftLine} from '../../daily/create/DraftLine';
import {reportWritingEvents} from '../../daily/create/events';
import {ReportEditorToolbar} from '../../daily/create/ReportEditorToolbar';
import {ReportSectionCard} from '../../daily/create/ReportSectionCard';
import {isProblemSection, ReportSection} from '../../daily/create/SectionEditor';
import {startDate} from '../../daily/create/startDate';
import {useDailyReportInit} from '../../daily/create/useDailyReportInit';
import {useDraft} from '../../daily/create/useDraft';
import {useImportLatest} from '../../daily/create/useImportLatest';
import {useReportEditors} from '../../daily/create/useReportEditors';
import {useSubmit} from '../../daily/create/useSubmit';
import {contentsOf, convertDailyReportContent} from '../../daily/model/content';
import {noReceivers} from '../../daily/model/receivers';
import type {SectionContents} from '../../daily/model/types';
import {ReceiverField} from '../../daily/receivers/ReceiverField';
import {useDept} from '../../hooks/useDept';
import {useUserType} from '../../hooks/useUserType';

/** Another user's report begins anew. */
export const DailyReportCreate = () => (
  <WithUser title="新建日报">
    {({auth_employee}) => <ReportWriting key={auth_employee.employee_id} />}
  </WithUser>
);

function ReportWriting() {
  const looks = useTheme(pageLooks);
  const {selectedDate, from} = useRouteParams<'ka', 'DailyReportCreate'>() ?? {};
  const {navigateNext, navigatePrev} = usePageNavigation<'ka'>();
  const {isFrontLine} = useUserType();
  const {getDefaultDeptId, ...deptInfo} = useDept(!isFrontLine);
  const {planningEnums, initLoading} = usePlanningContext();

  const [reportDate, setReportDate] = useState(() => startDate(selectedDate));
  const [receivers, setReceivers] = useState(noReceivers);
  const [room, setRoom] = useState(0);
  const report = useDailyReportInit({reportDate, getDefaultDeptId, setReceiver: setReceivers});
  const {initContent: sections, version, reportId, isReplaced} = report;
  const isReady = !report.detailLoading && !initLoading && !report.hasFailed;

  /** What the editors hold: typing changes it, and draws nothing anew. */
  const contents = useRef<SectionContents>({});
  useLayoutEffect(() => void (contents.current = contentsOf(sections)), [sections]);

  const draft = useDraft();
  const keepDraft = () => {
    const {current} = contents;
    if (!reportId)
      draft.onChanged({reportDate, getModules: () => convertDailyReportContent({current}, sections)});
  };
  const keepReplaced = useEffectEvent(keepDraft);
  const replacement = isReplaced && version;
  useEffect(() => {
    if (replacement) keepReplaced();
  }, [replacement]);

  const editors = useReportEditors({
    version,
    reportDate,
    isFrontLine,
    getDefaultDeptId,
    moduleContentRef: contents,
    onChanged: keepDraft,
  });
  const importLatest = useImportLatest({reportDate, isReady, replaceContent: report.replaceContent});
  const [submit, isSubmitting] = useSubmit({
    reportDate,
    reportId,
    sections,
    contents,
    receivers,
    getDefaultDeptId,
    isRequestingRef: editors.isRequestingRef,
    isFormTirrelMessage: from === 'tirrel',
    holdDraft: draft.hold,
  });
  const clear = async () => {
    if (!(await ask({content: '确认清空所有内容吗?'}))) return;
    editors.resetEditor();
    reportWritingEvents.collectClearContent();
  };

  return (
    <Container>
      <DailyReportCreateHeader
        reportDate={reportDate}
        blurAllEditor={editors.blurAllEditor}
        onDateChange={date => {
          void draft.save();
          setReportDate(date);
        }}
        onImportTemplate={() => void report.resetContentWithTemplate()}
        onImportLatestReport={() => {
          editors.blurAllEditor();
          void importLatest();
        }}
        onClear={() => void clear()}
        onLeft={() => navigatePrev()}
      />
      <LoadState
        isLoading={report.detailLoading || initLoading}
        hasFailed={report.hasFailed}
        isEmpty={sections.length === 0}
        failedText="获取数据失败"
        retryText="刷新"
        style={looks.fill}
        onRetry={report.reload}
      >
        <ScrollView
          {...editors.scroll}
          keyboardShouldPersistTaps="handled"
          style={looks.fill}
          contentContainerStyle={[looks.sections, room > 0 && {paddingBottom: room}]}
        >
          <DraftLine time={draft.saved?.reportDate === reportDate ? draft.saved.time : report.draftTime} />
          {sections.map((module, section) => (
            <ReportSection
              key={`${version} ${section}`}
              module={module}
              section={section}
              editors={editors}
              contents={contents}
              planningEnums={planningEnums}
            />
          ))}
          <ReportSectionCard title="收件人">
            <ReceiverField value={receivers} onChange={setReceivers} navigateNext={navigateNext} />
          </ReportSectionCard>
        </ScrollView>
        <ReportEditorToolbar
          isTyping={editors.isTyping}
          activeToolKeys={editors.activeToolKeys}
          isFocusProblemModule={isProblemSection(sections[editors.currFocusSegment ?? -1])}
          blurAllEditor={editors.blurAllEditor}
          changeKeyboardPlaceholderHeight={height => {
            setRoom(height);
            editors.makeRoom(height);
          }}
          onCommand={editors.command}
        />
        <View style={looks.footer}>
          <Button
            title="提交"
            size="lg"
            disabled={isSubmitting}
            onPress={() => {
              editors.blurAllEditor();
              void submit();
            }}
          />
        </View>
      </LoadState>
      <CardContainers
        {...editors.cardPlace}
        reportDate={reportDate}
        isFrontLine={isFrontLine}
        deptInfo={deptInfo}
      />
    </Container>
  );
}

const pageLooks = (theme: Theme) =>
  StyleSheet.create({
    fill: {flex: 1},
    sections: {gap: theme.padding_sm, padding: theme.padding_md},
    footer: {padding: theme.padding_md, backgroundColor: theme.color_bg_white},
  });
