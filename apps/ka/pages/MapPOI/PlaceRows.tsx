import type {PlaceList} from '@library/shared/location/PlacePicker';
import {PagedList} from '../../components/PagedList';

/** The places that a search has found. */
export const PlaceRows = ({fetchPage, renderPlace}: PlaceList) => (
  <PagedList
    fetchPage={fetchPage}
    limit={20}
    keyExtractor={({name, latitude}, at) => `${at} ${name} ${latitude}`}
    renderItem={renderPlace}
  />
);
