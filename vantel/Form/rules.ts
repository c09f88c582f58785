type Limit<Value> = Value | {value: Value; message: string};

export type FieldRules = {
  /** A text replaces the usual message. */
  required?: Limit<boolean> | string;
  min?: Limit<number>;
  max?: Limit<number>;
  minLength?: Limit<number>;
  maxLength?: Limit<number>;
  pattern?: Limit<RegExp>;
  /** Gives `true`, or what is wrong with the value. */
  validate?: (value: any) => Verdict | Promise<Verdict>;
};

type Verdict = boolean | string | undefined;

/** Whether nothing was entered. "No" and 0 are answers. */
export const isBlank = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && value.length === 0);

const lengthOf = (value: unknown) => (Array.isArray(value) ? value.length : String(value).length);

const limits = {
  min: (value: unknown, least: number) => Number(value) >= least,
  max: (value: unknown, most: number) => Number(value) <= most,
  minLength: (value: unknown, least: number) => lengthOf(value) >= least,
  maxLength: (value: unknown, most: number) => lengthOf(value) <= most,
  // `search` always begins at the start of the text, whereas `test` with the flag "g" goes on from its last match.
  pattern: (value: unknown, pattern: RegExp) => String(value).search(pattern) >= 0,
} satisfies Partial<Record<keyof FieldRules, (value: unknown, limit: never) => boolean>>;

const limitOf = <Value>(rule: Limit<Value>): {value: Value; message: string} =>
  typeof rule === 'object' && rule !== null && 'message' in rule ? rule : {value: rule as Value, message: ''};

/** What is wrong with a value; `undefined` if it fits the rules. An empty text is a fault without a message. */
export async function faultOf(value: unknown, rules: FieldRules): Promise<string | undefined> {
  const {required = false, validate} = rules;
  const must = typeof required === 'string' ? {value: true, message: required} : limitOf(required);
  if (isBlank(value)) {
    if (must.value) return must.message;
  } else {
    for (const name of Object.keys(limits) as (keyof typeof limits)[]) {
      const rule = rules[name];
      if (rule === undefined) continue;
      const limit = limitOf<number | RegExp>(rule);
      if (!limits[name](value, limit.value as never)) return limit.message;
    }
  }
  const verdict = await validate?.(value);
  return typeof verdict === 'string' || verdict === false ? verdict || '' : undefined;
}
