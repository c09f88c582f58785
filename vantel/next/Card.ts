import {makeCard} from '../Card/Card';
import {kit} from './kit';

export const Card = makeCard(kit);
