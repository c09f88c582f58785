import {
  type IndustryOption,
  type IndustryPath,
  type IndustrySelection,
  pathOf,
} from '../../components/industries/selection';

export const views = {first: '一级行业视角', second: '二级行业视角'} as const;
export type IndustryView = keyof typeof views;

export const viewOf = (selection: IndustrySelection): IndustryView =>
  selection.some(path => path.length === 2) ? 'second' : 'first';

/** A node of the picker, which has each industry once in each view. */
export type IndustryNode = {
  value: string;
  label: string;
  view: IndustryView;
  industry?: number;
  /** Only set for industries that can be ticked. */
  path?: IndustryPath;
  /** Set for an industry whose second level isn't loaded yet, or is empty. */
  isLeaf?: false;
  children?: readonly IndustryNode[];
};

const valueOf = (view: IndustryView, industry: number | undefined) => `${view} ${industry}`;

const leafOf = (view: IndustryView, option: IndustryOption): IndustryNode => ({
  value: valueOf(view, option.value),
  label: option.label,
  view,
  path: pathOf(option),
});

/**
 * The industries in two views. The second level is left out of the first view, as only the lowest level can be ticked.
 */
export const industryTree = (options: readonly IndustryOption[], view: IndustryView): IndustryNode[] => [
  {
    value: 'first',
    label: views.first,
    view: 'first',
    children: options.map(option => leafOf('first', option)),
  },
  {
    value: 'second',
    label: views.second,
    view: 'second',
    children: options.map(option => ({
      value: valueOf('second', option.value),
      label: option.label,
      view: 'second',
      industry: option.value,
      isLeaf: false,
      children: view === 'second' ? option.children.map(child => leafOf('second', child)) : [],
    })),
  },
];

export const tickedIn = (selection: IndustrySelection) => {
  const view = viewOf(selection);
  return selection.map(path => valueOf(view, path[view === 'second' ? 1 : 0]?.value));
};

/** The selection after a press: industries of one view, and in the second view only those below one industry. */
export const chosenWith = (pressed: IndustryPath, ticked: readonly IndustryNode[]): IndustrySelection =>
  ticked.flatMap(({path}) =>
    path?.length === pressed.length && (pressed.length === 1 || path[0].value === pressed[0].value)
      ? [path]
      : [],
  );
