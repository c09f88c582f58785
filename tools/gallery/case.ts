import type {ReactNode} from 'react';

export type CaseProps = {
  /** Writes what a callback got under the case: `onChange={(...values) => log('onChange', ...values)}`. */
  log: (event: string, ...values: unknown[]) => void;
};

/**
 * An exported function of an `X.cases.tsx`: one live instance, called by the function's name. The one named
 * `states` shows side by side what needs no action: sizes, types, disabled, loading, empty.
 */
export type Case = (props: CaseProps) => ReactNode;
