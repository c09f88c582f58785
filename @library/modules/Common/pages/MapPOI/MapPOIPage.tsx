import appEventBus from '@library/core/eventBus';
import {callGiven, usePageInFront, useRouteParams} from '@library/core/navigation';
import {PlacePicker} from '@library/shared/location/PlacePicker';
import {acceptPlace} from './acceptPlace';
import {createPlaceSearch} from './placeSearch';

// Goes back to the app that has opened the page.
const leave = () => appEventBus.appNavigateBack(-1);

export function MapPOIPage() {
  const {confirm, ...params} = useRouteParams<'ostrel_app', 'OstrelMapPOI'>();
  const {check: isInFront} = usePageInFront();
  // From a link, `radius` is a text.
  const radius = Number(params.radius) || 0;
  return (
    <PlacePicker
      title="选择地址"
      radius={radius}
      prepareSearch={createPlaceSearch}
      accept={(place, position) => acceptPlace({place, position, radius, isInFront})}
      onChosen={place => callGiven(confirm, place)}
      leave={leave}
    />
  );
}
