import type {ReactNode} from 'react';

export type CaseProps = {
  /** Shows the arguments of a callback under the case: `onChange={(...values) => log('onChange', ...values)}`. */
  log: (event: string, ...values: unknown[]) => void;
};

/**
 * An exported function of an `X.cases.tsx`: one live instance, called by the function's name. The one named `states`
 * shows all looks that need no action side by side: sizes, types, disabled, loading, empty.
 */
export type Case = (props: CaseProps) => ReactNode;
