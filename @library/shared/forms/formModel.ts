import {sameContent} from 'vantel/inner';

/** What is wrong, in words; nothing when all is well. */
export type Verdict = string | undefined;

/** It may ask a back end. It is told the value and all values, and must not look elsewhere for them. */
export type Rule<Value, Values = object> = (value: Value, values: Values) => Verdict | Promise<Verdict>;

export type Fault = {name: string; message: string};
export type Checked<Values> = {values: Values; faults: readonly Fault[]};

type Registered = {rules: readonly Rule<any, any>[]; element: () => Node | null};

export type FormOptions = {
  /** How long a rule may take to answer. */
  patience?: number;
};

/** For a rule that fails or gives no answer: nobody knows then whether the value is good. */
const UNANSWERED = '校验失败，请重试';

const settled = async <Answer>(answer: Promise<Answer>, patience: number): Promise<Answer> => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const tooLate = new Promise<never>((_, fail) => {
    timer = setTimeout(() => fail(new Error('No answer in time')), patience);
  });
  return Promise.race([answer, tooLate]).finally(() => clearTimeout(timer));
};

/** The values of a form by their names, and what is wrong with them. Whoever draws one hears of that one alone. */
export class FormModel<Values extends object> {
  #values: Values;
  #isTouched = false;
  #faults: Readonly<Record<string, Verdict>> = {};
  #checking: Readonly<Record<string, number>> = {};
  readonly #fields = new Map<string, Registered>();
  readonly #listeners = new Set<() => void>();
  readonly #patience: number;

  constructor(values: Values, {patience = 15_000}: FormOptions = {}) {
    this.#values = values;
    this.#patience = patience;
  }

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  readonly values = () => this.#values;
  readonly get = <Name extends keyof Values>(name: Name): Values[Name] => this.#values[name];
  readonly faultOf = (name: keyof Values) => this.#faults[name as string];
  readonly isChecking = (name: keyof Values) => (this.#checking[name as string] ?? 0) > 0;

  /** The user has changed a value himself. */
  readonly isTouched = () => this.#isTouched;

  /** What the user changes. A fault goes with the value that it was found in. */
  readonly set = (changes: Partial<Values>) => this.#change(changes, true);

  /** What the page knows by itself, such as a default. */
  readonly preset = (changes: Partial<Values>) => this.#change(changes, false);

  #change(changes: Partial<Values>, isByUser: boolean) {
    const names = Object.keys(changes).filter(
      name => !Object.is(this.#values[name as keyof Values], changes[name as keyof Values]),
    );
    if (names.length === 0) return;
    if (isByUser) this.#isTouched = true;
    this.#values = {...this.#values, ...changes};
    this.#faults = {...this.#faults, ...Object.fromEntries(names.map(name => [name, undefined]))};
    this.#tell();
  }

  /** Takes in a field that is drawn, and answers how to take it out again. */
  register(name: keyof Values, field: Registered): () => void {
    this.#fields.set(name as string, field);
    // The fault was found by rules that may no longer hold.
    if (this.#faults[name as string] !== undefined) void this.check(name);
    return () => {
      if (this.#fields.get(name as string) === field) this.#fields.delete(name as string);
    };
  }

  /** Checks the fields that are drawn, or the named ones. Faults come in the order of the screen. */
  readonly check = async (...names: (keyof Values)[]): Promise<Checked<Values>> => {
    const asked: Asked = new Map();
    const chosen = names.length > 0 ? (names as string[]) : [...this.#fields.keys()];
    const verdicts = await Promise.all(
      this.#inOrder(chosen).map(async name => ({name, message: await this.#check(name, asked)})),
    );
    return {
      values: this.#values,
      faults: verdicts.filter((verdict): verdict is Fault => verdict.message !== undefined),
    };
  };

  /** Where a field stands, to sort those of several forms. */
  readonly elementOf = (name: string) => this.#fields.get(name)?.element() ?? null;

  #inOrder(names: readonly string[]) {
    return names.toSorted((one, other) => compareNodes(this.elementOf(one), this.elementOf(other)));
  }

  async #check(name: string, asked: Asked): Promise<Verdict> {
    const field = this.#fields.get(name);
    if (!field) return undefined;
    const value = this.#values[name as keyof Values];
    this.#count(name, 1);
    const verdict = await this.#judge(field.rules, value, asked);
    this.#count(name, -1);
    // The answer is about a value that isn't there any more.
    if (!Object.is(value, this.#values[name as keyof Values])) return this.#check(name, new Map());
    if (!this.#fields.has(name)) return undefined;
    if (this.#faults[name] !== verdict) {
      this.#faults = {...this.#faults, [name]: verdict};
      this.#tell();
    }
    return verdict;
  }

  async #judge(rules: Registered['rules'], value: unknown, asked: Asked): Promise<Verdict> {
    for (const rule of rules) {
      const known = asked.get(rule)?.find(one => sameContent(one.value, value));
      const verdict = known?.verdict ?? this.#ask(rule, value);
      if (!known) asked.set(rule, [...(asked.get(rule) ?? []), {value, verdict}]);
      const message = await verdict;
      if (message !== undefined) return message;
    }
    return undefined;
  }

  async #ask(rule: Rule<any, any>, value: unknown): Promise<Verdict> {
    try {
      const answer = rule(value, this.#values);
      return (await (answer instanceof Promise ? settled(answer, this.#patience) : answer)) || undefined;
    } catch {
      return UNANSWERED;
    }
  }

  #count(name: string, change: number) {
    this.#checking = {...this.#checking, [name]: (this.#checking[name] ?? 0) + change};
    this.#tell();
  }

  #tell() {
    for (const listener of this.#listeners) listener();
  }
}

/** The rules that one check has asked, so that equal questions are asked once. */
type Asked = Map<Rule<any, any>, {value: unknown; verdict: Promise<Verdict>}[]>;

const FOLLOWS = 4;

const compareNodes = (one: Node | null, other: Node | null) => {
  if (!one || !other || one === other) return 0;
  return one.compareDocumentPosition(other) & FOLLOWS ? -1 : 1;
};

/** Checks a form together with those of its rows, and answers with the first fault on the screen. */
export async function firstFault(...forms: readonly FormModel<any>[]): Promise<Fault | undefined> {
  const checked = await Promise.all(
    forms.map(async form =>
      (await form.check()).faults.map(fault => ({fault, element: form.elementOf(fault.name)})),
    ),
  );
  return checked.flat().toSorted((one, other) => compareNodes(one.element, other.element))[0]?.fault;
}
