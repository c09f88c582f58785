import {type Answer, strict} from '../../backend';
import {readingScope} from '../scope';

export const costs: Readonly<Record<string, Answer>> = {
  '/analysis/module_output/': strict(
    {dept_id: 'any', sales_id: 'any'},
    readingScope(() => ({cost: {delay: false}})),
  ),
};
