import type {Id} from '@library/core/id';
import {useRequest} from '@library/shared/data';
import type {Ref} from 'react';
import {DailyReportAgenda, type DailyReportAgendaProps} from '../list/agenda/DailyReportAgenda';
import type {MarkedDates} from '../list/agenda/days';
import {loadWrittenDays} from '../list/agenda/writtenDays';

type ReportAgendaProps = Pick<DailyReportAgendaProps, 'onDayPress'> & {
  reportDate?: string;
  reportCreatorId?: Id;
  getAgendaRef?: Ref<{closeAgenda: () => void}>;
};

const noMarks: MarkedDates = {};

/** The days around a report, with a dot where its writer has written one. */
export function ReportAgenda({
  reportDate = '',
  reportCreatorId = '',
  onDayPress,
  getAgendaRef,
}: ReportAgendaProps) {
  const {data: markedDates} = useRequest({
    request: () => loadWrittenDays(reportCreatorId, reportDate),
    defaultData: noMarks,
    trigger: [reportDate, reportCreatorId],
    skip: !reportDate || !reportCreatorId,
  });
  return (
    <DailyReportAgenda
      ref={getAgendaRef}
      selected={reportDate}
      markedDates={markedDates}
      onDayPress={onDayPress}
    />
  );
}
