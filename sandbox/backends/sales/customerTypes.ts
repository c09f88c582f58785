import type {Choice} from '../../../@library/components/HeaderBar/salesCrm';
import type {Answer} from '../../backend';

/** The types of customer lists, and the style of each. */
export const customerTypes: Readonly<Record<string, Answer>> = {
  '/pipeline/mode/': (): {items: readonly Choice[]} => ({items: [{key: 'industry'}, {key: 'car'}]}),
  '/common/pipeline_mode_style/': (): readonly Choice[] => [
    {key: 'industry', value: 3},
    {key: 'car', value: 4},
  ],
};
