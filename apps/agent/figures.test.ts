import {expect, it} from 'vitest';
import {formatRatioRenderer, numberAmount, numberSlice, writeCount} from './figures';

it.each([
  [numberSlice, 72000, '72,000.00'],
  [numberSlice, '12.0250000000000001', '12.03'],
  [numberSlice, 0, '0.00'],
  [writeCount, 900, '900'],
  [formatRatioRenderer, 0.025, '2.50%'],
  [formatRatioRenderer, '0.0250000000000001', '2.50%'],
  [numberAmount, 100000, '100,000'],
  [numberAmount, 0.25, '0.25'],
  [numberSlice, undefined, '--'],
  [numberAmount, null, '--'],
  [writeCount, '', '--'],
])('%o writes %j as %s', (write, value, text) => expect(write(value)).toBe(text));
