import type {Answer} from '../../backend';

/** Which lists of customers there are, and how each looks. */
export const customerTypes: Readonly<Record<string, Answer>> = {
  '/pipeline/mode/': () => ({items: [{key: 'industry'}, {key: 'car'}]}),
  '/common/pipeline_mode_style/': () => [
    {key: 'industry', value: 3},
    {key: 'car', value: 4},
  ],
};
