/*
 * Joins the toolbar's warning button to the picker: a press opens it with the warnings of the
 * current section, and a confirm places one card for each picked warning.
 */
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardContainerProps} from '../DailyReportCard';
import {takePlace} from '../insertCard';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import type {WarnIndexRecord} from './warnIndex';
import {WarnIndexPicker} from './WarnIndexPicker';

const {ABNORMAL_WARNING} = DAILY_REPORT_CARD_TYPE;
const none: readonly WarnIndexRecord[] = [];

export function WarningCardContainer(props: CardContainerProps) {
  const picker = useCardPicker<readonly WarnIndexRecord[]>(props);
  useCardEvents(ABNORMAL_WARNING, {
    onToolBarClick({blurAllEditor, moduleContentRef, currActionModuleId}) {
      blurAllEditor();
      // A section without an entry counts as empty, so the picker opens with nothing disabled.
      const cards = moduleContentRef.current[currActionModuleId]?.data ?? [];
      void picker.open(
        cards.flatMap(({card_type, data}) =>
          card_type === ABNORMAL_WARNING ? (data as WarnIndexRecord) : [],
        ),
      );
    },
  });
  return (
    <WarnIndexPicker
      visible={picker.visible}
      dailyReportDate={props.reportDate}
      selectedList={picker.start ?? none}
      onCancel={picker.cancel}
      onConfirm={warnings => {
        // The place is taken once, before the loop, and serves all cards, which are placed in the
        // order of picking.
        const place = takePlace(props);
        for (const warning of warnings) place(ABNORMAL_WARNING, warning);
        picker.close();
      }}
    />
  );
}
