/*
 * Drives the cascader through its drawn rows, chips and confirm button, against the sample
 * departments. `open` renders it and gives the means to redraw and confirm. `columns` reads the
 * state back as text, so that one comparison covers both the rows shown and the ticks.
 */
import {fireEvent, render, screen} from '@testing-library/react';
import {expect, it, vi} from 'vitest';
import {CascaderSliding, type CascaderSlidingProps, Provider} from '..';
import {type Department, departments} from './departments.sample';

function open(props: CascaderSlidingProps<Department>) {
  const onConfirm = vi.fn();
  const app = (changes: CascaderSlidingProps<Department>) => (
    <Provider>
      <CascaderSliding visible data={departments} onConfirm={onConfirm} {...changes} />
    </Provider>
  );
  const {rerender} = render(app(props));
  return {
    // The changes replace the earlier ones and aren't merged with them. Leaving out `data`
    // therefore brings the sample departments back.
    redraw: (changes: CascaderSlidingProps<Department>) => rerender(app(changes)),
    confirmed() {
      fireEvent.click(screen.getByText('确定'));
      return onConfirm.mock.lastCall?.[0];
    },
  };
}

/**
 * The same name can stand in a column and in the row of chips, so the role around the text decides
 * which one is meant.
 */
const row = (name: string) => screen.getByText(name, {selector: '[role=radio] *'});
const chip = (name: string) => screen.getByText(name, {selector: '[role=button] *'});
const press = (...names: string[]) => names.forEach(name => fireEvent.click(row(name)));
/**
 * One list for each column in view, with `*` after a checked row.
 */
const columns = () =>
  [...document.querySelectorAll('[role=radiogroup]')].map(column =>
    [...column.querySelectorAll('[role=radio]')].map(
      one => `${one.textContent}${one.getAttribute('aria-checked') === 'true' ? '*' : ''}`,
    ),
  );

it('goes down the tree and back, and confirms any part of it', () => {
  const {confirmed} = open({});
  expect(columns()).toEqual([['销售中心', '财务部', '已撤销部门']]);
  expect(confirmed()).toEqual([]);

  press('销售中心', '华东大区');
  expect(columns()).toEqual([
    ['销售中心本部', '华东大区*', '华南大区'],
    ['上海办事处', '杭州办事处'],
  ]);
  press('杭州办事处');
  expect(columns()[1]).toEqual(['上海办事处', '杭州办事处*']);
  expect(confirmed()).toEqual([1, 2, 22]);
  press('杭州办事处');
  expect(confirmed()).toEqual([1, 2]);

  fireEvent.click(chip('销售中心'));
  expect(columns()[0]).toEqual(['销售中心*', '财务部', '已撤销部门']);
  press('财务部', '财务部');
  expect(chip('请选择')).toBeDefined();
  expect(confirmed()).toEqual([]);
});

it("chooses a department that carries its parent's number", () => {
  const {confirmed} = open({value: [1]});
  // The pressed node has the value 1 like the last entry, but lies one level deeper. `pick`
  // compares the level too, so it extends the path and doesn't take the parent back.
  press('销售中心本部');
  expect(confirmed()).toEqual([1, 1]);
});

it('starts from the value at each opening, and when the departments arrive', () => {
  const {confirmed, redraw} = open({data: [], value: [1, 2]});
  redraw({value: [1, 2]});
  expect(confirmed()).toEqual([1, 2]);
  press('上海办事处');
  redraw({value: [1, 2], visible: false});
  redraw({value: [1, 2]});
  expect(confirmed()).toEqual([1, 2]);
});

it('keeps the part of a path that exists', () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The path ends as `[1, 2]` while its level is 2. `columnsOf` then falls back to level 1 and
  // shows levels 0 and 1.
  const {confirmed} = open({value: [1, 2, 404]});
  expect(log).toHaveBeenCalledWith('在data中找不到对应的value');
  expect(columns()).toEqual([
    ['销售中心*', '财务部', '已撤销部门'],
    ['销售中心本部', '华东大区*', '华南大区'],
  ]);
  expect(confirmed()).toEqual([1, 2]);
});
