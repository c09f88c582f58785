/*
 * Connects the cost card of a report with the drawer that chooses its scope. A toolbar click or a
 * tap on an existing card leads to `open`, which hands the starting scope to the picker, and the
 * drawer's confirmation then loads the figures and inserts the card.
 */
import type {Id} from '@library/core/id';
import {call} from '@library/shared/http';
import {dailyReportApi} from '../../api';
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardContainerProps, CardEventPayload} from '../DailyReportCard';
import {defaultDept} from '../defaultDept';
import {insertCard} from '../insertCard';
import {cardPeriod} from '../period';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import {ConsumeCardDrawer, type CostScope} from './ConsumeCardDrawer';
import type {CostCardData} from './figures';
import type {CardRange} from './presets';

const {COST} = DAILY_REPORT_CARD_TYPE;

type Scope = Partial<CostScope>;
type AppendProps = CardContainerProps & {date: CardRange; deptId?: Id};

export const appendConsumeCard = ({date: [start, end], deptId, ...props}: AppendProps) =>
  insertCard(props, COST, async () => {
    // Front-line users send no `dept_id`, in step with the department filter that is hidden from
    // them below.
    const request = {...cardPeriod(start, end), ...(!props.isFrontLine && {dept_id: deptId})};
    const data = await call(dailyReportApi.getCostCardData, request);
    // The request is stored with the figures, so the card keeps the period and department it was
    // loaded for. Response fields win over equal request fields, and an empty response is passed
    // on as it is.
    return data && {...request, ...data};
  });

export function CostCardContainer(props: CardContainerProps) {
  const picker = useCardPicker<CostScope>(props);

  function open(payload: CardEventPayload<Scope>) {
    const {blurAllEditor, reportDate, extraData = {}} = payload;
    blurAllEditor();
    // Without a range the drawer begins with the report's own day: 2024-05-01 gives that date as
    // both start and end.
    const {consumeInitialRange = [reportDate, reportDate]} = extraData;
    void picker.open(defaultDept(payload).then(deptId => ({consumeInitialRange, deptId})));
  }
  useCardEvents(COST, {
    onToolBarClick: open,
    onCardClick({parsedCardData, ...payload}) {
      const {
        this_period_start_date: start,
        this_period_end_date: end,
        dept_id,
      }: CostCardData = parsedCardData;
      // This array is present even if the card has no period, so the report date does not replace
      // it.
      open({...payload, extraData: {consumeInitialRange: [start, end], deptId: dept_id}});
    },
  });

  return (
    picker.start && (
      <ConsumeCardDrawer
        key={picker.opening}
        visible={picker.visible}
        drawerData={picker.start}
        deptInfo={props.deptInfo}
        showDeptFilter={!props.isFrontLine}
        onCancel={picker.cancel}
        onConfirm={(date, deptId) => {
          // The request is not awaited, so the drawer closes without waiting for the figures.
          void appendConsumeCard({...props, date, deptId});
          picker.close();
        }}
      />
    )
  );
}
