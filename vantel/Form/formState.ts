import {readPath, writePath} from './paths';
import {type FieldRules, faultOf} from './rules';

/** A page knows its own fields. */
export type FormValues = Record<string, any>;

/** By field name, nested along its dots. */
export type FormErrors = Record<string, unknown>;

export type FormStatus = {
  readonly errors: FormErrors;
  readonly submitCount: number;
  readonly resetCount: number;
};

export type FormOutcome = {
  onFinish?: (values: FormValues) => void;
  onFinishFailed?: (errors: FormErrors) => void;
};

/** A field as it is drawn, until it starts again. */
export type Binding = {
  readonly key: number;
  readonly name: string;
  readonly start: unknown;
  /** The start replaces what the form holds under this name. */
  readonly isRestart: boolean;
};

/** What a page does with its form. */
export type FormInstance = Pick<
  FormState,
  'submit' | 'reset' | 'getValues' | 'setValue' | 'watch' | 'trigger'
> & {readonly control: FormState};

/** What a form holds, apart from how it is drawn. */
export class FormState {
  #values: FormValues = {};
  #status: FormStatus = {errors: {}, submitCount: 0, resetCount: 0};
  #fields = new Map<string, {binding: Binding; rules: FieldRules}>();
  /** The newest check of each field. */
  #checks = new Map<string, symbol>();
  #listeners = new Set<() => void>();
  #submitting: Promise<void> | undefined;
  #isWatched = false;
  #outcome: FormOutcome = {};
  #instance: FormInstance | undefined;

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener);
    return () => void this.#listeners.delete(listener);
  };

  readonly status = () => this.#status;

  /** Another one for other values, once somebody watches them: so a pure component is drawn anew with them. */
  readonly instance = () => (this.#instance ??= this.#newInstance());

  /** The value of a field, or all values. */
  readonly getValues = (name?: string) => (name === undefined ? this.#values : readPath(this.#values, name));

  /** As `getValues`, and whoever made the form is drawn anew when a value changes. */
  readonly watch = (name?: string) => {
    this.#isWatched = true;
    return this.getValues(name);
  };

  /** What the user does to a field: once the form was submitted, every change is checked. */
  readonly change = (name: string, value: unknown) => {
    this.#write(name, value);
    if (this.#status.submitCount > 0) void this.trigger(name);
  };

  readonly setValue = (name: string, value: unknown) => {
    this.change(name, value);
    // A fault must not outlive its cause.
    if (this.#status.submitCount === 0 && readPath(this.#status.errors, name)) void this.trigger(name);
  };

  /** Checks one field, or all, and answers whether they keep their rules. */
  readonly trigger = async (name?: string): Promise<boolean> => {
    const names = name === undefined ? [...this.#fields.keys()] : [name];
    return (await Promise.all(names.map(one => this.#check(one)))).every(Boolean);
  };

  /** Puts the given values back; the other fields start again from their own. */
  readonly reset = (values: FormValues = {}) => {
    this.#setValues(values);
    this.#checks.clear();
    this.#change({errors: {}, submitCount: 0, resetCount: this.#status.resetCount + 1});
  };

  /** A second press while the fields are still being checked doesn't submit twice. */
  readonly submit = (): Promise<void> => {
    this.#submitting ??= this.#submit().finally(() => {
      this.#submitting = undefined;
    });
    return this.#submitting;
  };

  /** Also right before the field is registered: some controls read their value only once. */
  valueOf(binding: Binding): unknown {
    const held = this.getValues(binding.name);
    const isRegistered = this.#fields.get(binding.name)?.binding === binding;
    return isRegistered || (held !== undefined && !binding.isRestart) ? held : binding.start;
  }

  /** Takes in a field that is drawn, and answers how to take it out again. */
  register(binding: Binding): () => void {
    const {name} = binding;
    const field = {binding, rules: {}};
    this.#write(name, this.valueOf(binding));
    this.#fields.set(name, field);
    return () => {
      // By then another field may bear the name.
      if (this.#fields.get(name) !== field) return;
      this.#fields.delete(name);
      this.#tellError(name, undefined);
    };
  }

  setRules(name: string, rules: FieldRules) {
    const field = this.#fields.get(name);
    if (field) field.rules = rules;
  }

  setOutcome(outcome: FormOutcome) {
    this.#outcome = outcome;
  }

  async #submit() {
    const values = this.#values;
    this.#change({submitCount: this.#status.submitCount + 1});
    if (await this.trigger()) this.#outcome.onFinish?.(values);
    else this.#outcome.onFinishFailed?.(this.#status.errors);
  }

  async #check(name: string): Promise<boolean> {
    const field = this.#fields.get(name);
    if (!field) return true;
    const check = Symbol(name);
    this.#checks.set(name, check);
    const message = await faultOf(this.getValues(name), field.rules);
    // A newer check knows the newer value.
    if (this.#checks.get(name) === check && this.#fields.get(name) === field)
      this.#tellError(name, message === undefined ? undefined : {message});
    return message === undefined;
  }

  #newInstance(): FormInstance {
    const {submit, reset, getValues, setValue, watch, trigger} = this;
    return {control: this, submit, reset, getValues, setValue, watch, trigger};
  }

  #setValues(values: FormValues) {
    this.#values = values;
    if (this.#isWatched) this.#instance = undefined;
  }

  #write(name: string, value: unknown) {
    if (Object.is(this.getValues(name), value)) return;
    this.#setValues(writePath(this.#values, name, value));
    this.#tell();
  }

  #tellError(name: string, error: {message: string} | undefined) {
    const known = readPath(this.#status.errors, name) as typeof error;
    if (known?.message === error?.message) return;
    this.#change({errors: writePath(this.#status.errors, name, error)});
  }

  #change(status: Partial<FormStatus>) {
    this.#status = {...this.#status, ...status};
    this.#tell();
  }

  #tell() {
    for (const listener of this.#listeners) listener();
  }
}
