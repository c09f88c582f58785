/*
 * Opens the customer cost picker for a new card or for one already in the report, and puts the
 * chosen row into the report. Toolbar clicks and taps on a card's `downIcon` share `open`, which
 * fills in whatever start values are lacking. A tap that asks for the company page bypasses the
 * picker.
 */
import {CUSTOMER_STATISTICS_DIMENSION_VAL} from '../../../projects/constants';
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardClickPayload, CardContainerProps, CardEventPayload} from '../DailyReportCard';
import {cardEvents} from '../events';
import {takePlace} from '../insertCard';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import {useEntityPages} from '../useEntityPages';
import {CustomerCostPicker, type CustomerCostStart} from './CustomerCostPicker';
import {type CustomerCostCardData, nameOf} from './customerCost';

const {CUSTOMER, COMPANY} = CUSTOMER_STATISTICS_DIMENSION_VAL;

type Tapped = CardClickPayload<CustomerCostCardData>;
type Start = {customerName?: string; consumeDate?: readonly string[]; customerItemType?: number};

export function CustomerCardContainer(props: CardContainerProps) {
  const picker = useCardPicker<CustomerCostStart>(props);
  const {toCompanyDetail} = useEntityPages(cardEvents.collectCardNavigateDetail);

  function open({blurAllEditor, reportDate, extraData = {}}: CardEventPayload<Start>) {
    blurAllEditor();
    // A toolbar click brings no `extraData`, so the picker starts with no search text, the
    // report's day and companies.
    void picker.open({
      initialCustomerSearchText: extraData.customerName ?? '',
      initialCustomerConsumeDate: extraData.consumeDate ?? [reportDate, reportDate],
      initialCustomerItemType: extraData.customerItemType ?? COMPANY,
    });
  }

  useCardEvents(DAILY_REPORT_CARD_TYPE.CUSTOMER, {
    onToolBarClick: open,
    clicks: {
      downIcon({parsedCardData: card, ...payload}: Tapped) {
        // A card without a stored kind is taken as `CUSTOMER`, unlike the toolbar's start with
        // `COMPANY`.
        const {
          this_period_start_date: start,
          this_period_end_date: end,
          customer_item_type = CUSTOMER,
        } = card;
        // An incomplete period is dropped as a whole, which lets `open` fall back to the report
        // date instead of mixing the two.
        const consumeDate = start && end ? [start, end] : undefined;
        open({
          ...payload,
          extraData: {customerName: nameOf(card), consumeDate, customerItemType: customer_item_type},
        });
      },
      toCompanyDetail({blurAllEditor, parsedCardData}: Tapped) {
        blurAllEditor();
        toCompanyDetail(parsedCardData);
      },
    },
  });

  return (
    picker.start && (
      <CustomerCostPicker
        key={picker.opening}
        drawerVisible={picker.visible}
        drawerData={picker.start}
        onCancel={picker.cancel}
        onConfirm={card => {
          // The picked row already carries its figures, period and kind, so nothing more is loaded
          // here before the card is placed.
          takePlace(props)(DAILY_REPORT_CARD_TYPE.CUSTOMER, card);
          picker.close();
        }}
      />
    )
  );
}
