import type {Id} from '@library/core/id';
import {once} from '@library/shared/data';
import {isSameValue} from '@library/shared/pickers';

export type TreeNode = {readonly code: Id; readonly name: string; readonly children?: readonly TreeNode[]};
export type Tree = ReturnType<typeof createTree>;

/** Loads nodes once. An empty answer isn't kept, so the next look loads again. */
const onceFilled = (load: () => Promise<readonly TreeNode[]>) =>
  once(load, {isKept: nodes => nodes.length > 0});

/** A tree of two levels. Each part is loaded when it is first shown, and then kept. */
export function createTree(load: (parentCode?: Id) => Promise<readonly TreeNode[]>) {
  const top = onceFilled(() => load());
  const parts = new Map<string, typeof top>();

  async function below(parentCode: Id): Promise<readonly TreeNode[]> {
    const children = (await top()).find(({code}) => isSameValue(code, parentCode))?.children;
    if (children?.length) return children;
    const part = parts.get(String(parentCode)) ?? onceFilled(() => load(parentCode));
    parts.set(String(parentCode), part);
    return part();
  }

  return {
    top,
    below,
    /** The names of a path of codes, as far as they are known. */
    async namesOf([first, second]: readonly Id[]): Promise<readonly string[]> {
      if (first === undefined) return [];
      const nameIn = (nodes: readonly TreeNode[], code: Id) =>
        nodes.find(node => isSameValue(node.code, code))?.name ?? [];
      return [
        nameIn(await top(), first),
        second === undefined ? [] : nameIn(await below(first), second),
      ].flat();
    },
  };
}
