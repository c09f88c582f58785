import {type Answer, strict} from '../../backend';
import {seenDepartment, seenPerson} from '../../kinds/business';
import {readingScope} from '../scope';

export const costs: Readonly<Record<string, Answer>> = {
  '/analysis/module_output/': strict(
    {dept_id: seenDepartment, sales_id: seenPerson},
    readingScope(() => ({})),
  ),
};
