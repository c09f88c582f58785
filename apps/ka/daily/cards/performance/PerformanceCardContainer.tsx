/*
 * Lets the user choose the scope of a performance card and puts the card into the report. The tool
 * bar and a tap on a card both go through `open`, which prepares the drawer's starting scope;
 * confirming loads the figures and inserts the card.
 */
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardContainerProps, CardEventPayload} from '../DailyReportCard';
import {insertCard} from '../insertCard';
import {defaultDept} from '../defaultDept';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import type {PerformanceCardData} from './figures';
import {loadPerformance} from './loadPerformance';
import {PerformanceCardDrawer, type PerformanceScope} from './PerformanceCardDrawer';

const {PERFORMANCE_PROGRESS} = DAILY_REPORT_CARD_TYPE;

type AppendProps = CardContainerProps & PerformanceScope;

/**
 * For front-line users the department is dropped, even if one is passed.
 */
export const appendPerformanceCard = ({isDoubleMonth, deptId, ...props}: AppendProps) =>
  insertCard(props, PERFORMANCE_PROGRESS, () =>
    loadPerformance(isDoubleMonth, props.isFrontLine ? undefined : deptId),
  );

export function PerformanceCardContainer(props: CardContainerProps) {
  const picker = useCardPicker<PerformanceScope>(props);

  function open(payload: CardEventPayload<Partial<PerformanceScope>>) {
    payload.blurAllEditor();
    const {isDoubleMonth = false} = payload.extraData ?? {};
    void picker.open(defaultDept(payload).then(deptId => ({isDoubleMonth, deptId})));
  }
  useCardEvents(PERFORMANCE_PROGRESS, {
    onToolBarClick: open,
    onCardClick({parsedCardData, ...payload}) {
      // Renamed to `deptId` because `defaultDept` looks for that name; the card's own department
      // then wins over the user's default.
      const {isDoubleMonth, dept_id: deptId}: PerformanceCardData = parsedCardData;
      open({...payload, extraData: {isDoubleMonth, deptId}});
    },
  });

  // The key changes the drawer's identity, so it mounts afresh and takes up the new starting
  // scope.
  return (
    picker.start && (
      <PerformanceCardDrawer
        key={picker.opening}
        visible={picker.visible}
        drawerData={picker.start}
        deptInfo={props.deptInfo}
        showDeptFilter={!props.isFrontLine}
        onCancel={picker.cancel}
        onConfirm={(isDoubleMonth, deptId) => {
          // The card's place is taken before this call returns, so closing the drawer next doesn't
          // disturb it.
          void appendPerformanceCard({...props, isDoubleMonth, deptId});
          picker.close();
        }}
      />
    )
  );
}
