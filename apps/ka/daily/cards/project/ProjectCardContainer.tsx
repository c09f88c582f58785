import {usePlanningContext} from '../../../app/PlanningContext';
import type {ProjectRecord} from '../../../projects/record';
import {ProjectPicker} from '../../followLog/ProjectPicker';
import {DAILY_REPORT_CARD_TYPE} from '../../model/cardTypes';
import type {CardClickPayload, CardContainerProps, CardEventPayload} from '../DailyReportCard';
import {cardEvents} from '../events';
import {takePlace} from '../insertCard';
import {useCardEvents} from '../useCardEvents';
import {useCardPicker} from '../useCardPicker';
import {useEntityPages} from '../useEntityPages';

type Tapped = CardClickPayload<ProjectRecord>;

export function ProjectCardContainer(props: CardContainerProps) {
  const {planningEnums} = usePlanningContext();
  const {toProjectDetail} = useEntityPages(cardEvents.collectCardNavigateDetail);
  const picker = useCardPicker<{initialSearchText: string}>(props);

  function open({blurAllEditor, extraData}: CardEventPayload<{projectName?: string}>) {
    blurAllEditor();
    void picker.open({initialSearchText: extraData?.projectName ?? ''});
  }
  useCardEvents(DAILY_REPORT_CARD_TYPE.PROJECT, {
    onToolBarClick: open,
    clicks: {
      switchProject({parsedCardData, ...payload}: Tapped) {
        cardEvents.collectSwitchProject();
        open({...payload, extraData: {projectName: parsedCardData.name}});
      },
      toProjectDetail({blurAllEditor, parsedCardData}: Tapped) {
        blurAllEditor();
        toProjectDetail(parsedCardData);
      },
    },
  });

  return (
    <ProjectPicker
      drawerVisible={picker.visible}
      drawerData={picker.start}
      onCancel={picker.cancel}
      onConfirm={project => {
        takePlace(props)(DAILY_REPORT_CARD_TYPE.PROJECT, project, {planningEnums});
        picker.close();
      }}
    />
  );
}
