/*
 * Handles what the user does with opportunity cards: adding one, switching to another opportunity,
 * changing the stage and opening the detail page. Taps arrive through `useCardEvents` and open one
 * of two sheets, each with its own picker state. A chosen opportunity goes into the report at
 * once, whereas a new stage is saved to the back end first and drawn afterwards.
 */
import type {Id} from '@library/core/id';
import {call, surely} from '@library/shared/http';
import {OptionSheet} from '@library/shared/pickers';
import {useCommonContext} from '../../../app/CommonContext';
import {loadDictionaries, startUp} from '../../../app/startUp';
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardClickPayload, CardContainerProps} from '../DailyReportCard';
import {cardEvents} from '../events';
import {insertCard, takePlace} from '../insertCard';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import {useEntityPages} from '../useEntityPages';
import {opportunityApi} from './api';
import {CLICK_EVENT, type OpportunityCardData} from './opportunityCard';
import {OpportunityPicker} from './OpportunityPicker';

const {OPPORTUNITY} = DAILY_REPORT_CARD_TYPE;
type Tapped = CardClickPayload<OpportunityCardData>;

type StageChange = {opportunityPk: Id; stage: string};
/**
 * Reads the opportunity back and compares its stage with the wanted one; no answer counts as not
 * changed. `surely` takes this as its check on an update.
 */
async function hasStage({opportunityPk, stage}: StageChange) {
  const data = await call(opportunityApi.getOpportunityDetail, {opportunityPk});
  return data?.stage === stage;
}

/** The stages may have failed to load when the app was opened: without them there is nothing to choose or to name. */
function needStages() {
  // Asks only while there are no stages, and doesn't wait: the sheets open meanwhile.
  if (!startUp.value.enumMap['stage']) void loadDictionaries('商机阶段加载失败，请重试');
}

export function OpportunityCardContainer(props: CardContainerProps) {
  const {enumMap, getEnumLabel} = useCommonContext();
  const {toOpportunityDetail} = useEntityPages(cardEvents.collectCardNavigateDetail);
  const picker = useCardPicker<{initialSearchText: string}>(props);
  // Starts with the whole card, not just its stage, because `changeStage` builds the new card from
  // it.
  const stages = useCardPicker<OpportunityCardData>(props);
  const updateStage = surely(
    (change: StageChange) => call(opportunityApi.updateOpportunityStage, change),
    hasStage,
  );

  useCardEvents(OPPORTUNITY, {
    onToolBarClick({blurAllEditor}) {
      blurAllEditor();
      needStages();
      void picker.open({initialSearchText: ''});
    },
    clicks: {
      [CLICK_EVENT.switchOpportunity]({blurAllEditor, parsedCardData}: Tapped) {
        cardEvents.collectOpportunitySwitch();
        blurAllEditor();
        needStages();
        // The search begins with the name of the card's present opportunity.
        void picker.open({initialSearchText: parsedCardData.opportunity_name ?? ''});
      },
      [CLICK_EVENT.changeOpportunityStage]({blurAllEditor, parsedCardData}: Tapped) {
        cardEvents.collectOpportunityCardChangeStage();
        blurAllEditor();
        needStages();
        void stages.open(parsedCardData);
      },
      [CLICK_EVENT.toOpportunityDetail]({blurAllEditor, parsedCardData}: Tapped) {
        blurAllEditor();
        toOpportunityDetail(parsedCardData);
      },
    },
  });

  // Runs through `insertCard`, so it does nothing while another card is being loaded or saved.
  function changeStage(card: OpportunityCardData, stage: string) {
    const item = enumMap['stage']?.find(({key}) => key === stage);
    return insertCard(
      props,
      OPPORTUNITY,
      async () => {
        // Must come before the new card is returned. If the update throws, `insertCard` shows
        // 阶段修改失败 and the card in the report keeps its old stage.
        await updateStage({opportunityPk: card.opportunity_id, stage});
        // The status belongs to the stage, so both change together: its code is the `stageType` of
        // the chosen entry, and its name is looked up from that.
        return {
          ...card,
          opportunity_stage_id: stage,
          opportunity_stage_name: item?.label,
          opportunity_status_id: item?.stageType,
          opportunity_status_name: getEnumLabel('stageType', item?.stageType),
        } satisfies OpportunityCardData;
      },
      {loading: '保存中...', failed: '阶段修改失败'},
    );
  }

  return (
    <>
      <OpportunityPicker
        drawerVisible={picker.visible}
        drawerData={picker.start}
        onCancel={picker.cancel}
        onConfirm={card => {
          // The row already holds all that the card shows, so nothing is loaded and the card is
          // placed directly.
          takePlace(props)(OPPORTUNITY, card);
          picker.close();
        }}
      />
      <OptionSheet
        visible={stages.visible}
        title="商机阶段"
        options={(enumMap['stage'] ?? []).map(({key, label}) => ({value: key, label}))}
        value={stages.start?.opportunity_stage_id}
        onClose={stages.cancel}
        onConfirm={stage => {
          // `insertCard` takes the card's place before its first wait, thus before the sheet
          // closes; only the saving goes on after that. Without a choice the sheet just closes.
          if (stages.start && stage) void changeStage(stages.start, stage);
          stages.close();
        }}
      />
    </>
  );
}
