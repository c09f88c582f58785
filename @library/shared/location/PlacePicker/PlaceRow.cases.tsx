/*
 * Shows two rows for the gallery, one on each side of the limit, and logs the name of a place that
 * is chosen.
 */
import type {CaseProps} from '../../../../tools/gallery/case';
import {PlaceRow} from './PlaceRow';

const position = {latitude: 39.916527, longitude: 116.397128};
/**
 * With a limit of 500, the first place is some 20 metres away and can be chosen; the second, over
 * 600 metres away, can't.
 */
const places = [
  {name: '晨光面馆', address: '文华街1号', latitude: 39.9167, longitude: 116.3971},
  {name: '长青书店', address: '东篱胡同23号', latitude: 39.922, longitude: 116.399},
];

export const rows = ({log}: CaseProps) => (
  <>
    {places.map(place => (
      <PlaceRow
        key={place.name}
        place={place}
        position={position}
        limit={500}
        onPress={({name}) => log('onPress', name)}
      />
    ))}
  </>
);
