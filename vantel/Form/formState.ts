import {readPath, writePath} from './paths';
import {type FieldRules, faultOf} from './rules';

/** Only the page knows the types of its fields. */
export type FormValues = Record<string, any>;

/** The faults by the fields' names, nested like the values. */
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

/** A field on the screen. It gets a new binding when it starts again with another name or initial value. */
export type Binding = {
  readonly key: number;
  readonly name: string;
  readonly start: unknown;
  /** The initial value replaces the one that the form has under this name. */
  readonly isRestart: boolean;
};

/** The functions of a form that pages use. */
export type FormInstance = Pick<
  FormState,
  'submit' | 'reset' | 'getValues' | 'setValue' | 'watch' | 'trigger'
> & {readonly control: FormState};

/** The values and faults of a form, without its components. */
export class FormState {
  #values: FormValues = {};
  #status: FormStatus = {errors: {}, submitCount: 0, resetCount: 0};
  #fields = new Map<string, {binding: Binding; rules: FieldRules}>();
  /** The latest check of each field. */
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

  /**
   * The object that pages get. Once a page watches the values, it is another one after each change, so that pure
   * components with the form as a prop are drawn anew.
   */
  readonly instance = () => (this.#instance ??= this.#newInstance());

  /** The value of a field, or all values. */
  readonly getValues = (name?: string) => (name === undefined ? this.#values : readPath(this.#values, name));

  /** Gives the same as `getValues`, and has the component that made the form drawn anew after each change. */
  readonly watch = (name?: string) => {
    this.#isWatched = true;
    return this.getValues(name);
  };

  /** Sets a value for the user. After the first submit each change is checked. */
  readonly change = (name: string, value: unknown) => {
    this.#write(name, value);
    if (this.#status.submitCount > 0) void this.trigger(name);
  };

  readonly setValue = (name: string, value: unknown) => {
    this.change(name, value);
    // Checks the new value if the old one had a fault, which may be gone.
    if (this.#status.submitCount === 0 && readPath(this.#status.errors, name)) void this.trigger(name);
  };

  /** Checks one field or all. True if there is no fault. */
  readonly trigger = async (name?: string): Promise<boolean> => {
    const names = name === undefined ? [...this.#fields.keys()] : [name];
    return (await Promise.all(names.map(one => this.#check(one)))).every(Boolean);
  };

  /** Sets the given values. The other fields get their initial ones. */
  readonly reset = (values: FormValues = {}) => {
    this.#setValues(values);
    this.#checks.clear();
    this.#change({errors: {}, submitCount: 0, resetCount: this.#status.resetCount + 1});
  };

  /** While the fields are being checked, a second press gets the running submit. */
  readonly submit = (): Promise<void> => {
    this.#submitting ??= this.#submit().finally(() => {
      this.#submitting = undefined;
    });
    return this.#submitting;
  };

  /**
   * The value of a field, even before it is registered: some controls read their value only once, at the first drawing.
   */
  valueOf(binding: Binding): unknown {
    const held = this.getValues(binding.name);
    const isRegistered = this.#fields.get(binding.name)?.binding === binding;
    return isRegistered || (held !== undefined && !binding.isRestart) ? held : binding.start;
  }

  /** Registers a field that is on the screen. The result removes it. */
  register(binding: Binding): () => void {
    const {name} = binding;
    const field = {binding, rules: {}};
    this.#write(name, this.valueOf(binding));
    this.#fields.set(name, field);
    return () => {
      // Another field may have taken over the name.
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
    // A newer check has run with a newer value.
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
