import {usePageNavigation, useRouteParams} from '@library/core/navigation';
import {PlacePicker} from '@library/shared/location/PlacePicker';

/** A place near the user, in place of where the phone thinks he is. */
export function MapPage() {
  const {radius, confirm} = useRouteParams<'signin', 'MapPage'>() ?? {};
  const {navigatePrev} = usePageNavigation<'signin'>();
  return (
    <PlacePicker
      title="签到选址"
      // Those farther away are shown, and refused.
      radius={0}
      limit={Number(radius) || 0}
      onChosen={place => typeof confirm === 'function' && confirm(place)}
      leave={() => navigatePrev(-1)}
    />
  );
}
