import type {Answer} from '../../backend';
import {readingScope} from '../scope';

export const costs: Readonly<Record<string, Answer>> = {
  '/analysis/module_output/': readingScope(() => ({cost: {delay: false}})),
};
