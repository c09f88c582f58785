import type {Answer} from '../../backend';

/** The types of customer lists, and the style of each. */
export const customerTypes: Readonly<Record<string, Answer>> = {
  '/pipeline/mode/': () => ({items: [{key: 'industry'}, {key: 'car'}]}),
  '/common/pipeline_mode_style/': () => [
    {key: 'industry', value: 3},
    {key: 'car', value: 4},
  ],
};
