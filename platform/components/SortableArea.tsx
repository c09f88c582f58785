import {
  closestCenter,
  DndContext,
  type DndContextProps,
  type DragEndEvent,
  type Modifier,
  KeyboardSensor,
  MouseSensor,
  type PointerActivationConstraint,
  TouchSensor,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import {
  arrayMove,
  SortableContext,
  sortableKeyboardCoordinates,
  type SortingStrategy,
} from '@dnd-kit/sortable';
import type {ReactNode} from 'react';
import {flushSync} from 'react-dom';

export type Id = string | number;

export type SortableAreaProps<Item extends {id: Id}> = {
  items: readonly Item[];
  strategy: SortingStrategy;
  /** What a finger or mouse has to do before an item is picked up; without it, a touch is enough. */
  touch?: PointerActivationConstraint;
  mouse?: PointerActivationConstraint;
  /** Whether an item can't be moved, nor another one take its place. */
  isFixed?: (item: Item) => boolean;
  onGrabbed?: (item: Item) => void;
  onReleased?: () => void;
  onSorted: (items: readonly Item[]) => void;
  children: ReactNode;
};

/** Limits a movement so that the item stays within its area. */
const within = (by: number, start: number, size: number, from: number, length: number) =>
  Math.max(from - start, Math.min(by, from + length - start - size));

/** Otherwise the page would grow below an item that leaves it, and scroll without end. */
const stayInArea: Modifier = ({transform, draggingNodeRect: item, containerNodeRect: area}) =>
  item && area
    ? {
        ...transform,
        x: within(transform.x, item.left, item.width, area.left, area.width),
        y: within(transform.y, item.top, item.height, area.top, area.height),
      }
    : transform;

const KEPT_INSIDE = [stayInArea];

/** Draws each step of the finger at once: the item goes to where it was drawn last, which a quick finger outruns. */
class QuickTouchSensor extends TouchSensor {
  constructor({onStart, onMove, ...props}: ConstructorParameters<typeof TouchSensor>[0]) {
    super({
      ...props,
      onStart: at => flushSync(() => onStart(at)),
      onMove: to => flushSync(() => onMove(to)),
    });
  }
}

/** An area in which items can be dragged into another order. */
export function SortableArea<Item extends {id: Id}>({
  items,
  strategy,
  touch,
  mouse,
  isFixed,
  onGrabbed,
  onReleased,
  onSorted,
  children,
}: SortableAreaProps<Item>) {
  const sensors = useSensors(
    useSensor(QuickTouchSensor, {activationConstraint: touch}),
    useSensor(MouseSensor, {activationConstraint: mouse}),
    // Space or Enter takes an item up and lets it go, arrows move it.
    useSensor(KeyboardSensor, {coordinateGetter: sortableKeyboardCoordinates}),
  );
  const placeOf = (id: Id | undefined) => items.findIndex(item => item.id === id);
  const accessibility: DndContextProps['accessibility'] = {
    announcements: {
      onDragStart: () => '已拿起，用方向键移动',
      onDragOver: ({over}) => `第${placeOf(over?.id) + 1}位`,
      onDragEnd: () => '已放下',
      onDragCancel: () => '已取消',
    },
    screenReaderInstructions: {draggable: ''},
  };
  const end = ({active, collisions}: DragEndEvent) => {
    onReleased?.();
    // Not `over`, which follows them only after the next step has been drawn.
    const [from, to] = [placeOf(active.id), placeOf(collisions?.[0]?.id)];
    const target = items[to];
    if (from >= 0 && from !== to && target && !isFixed?.(target)) onSorted(arrayMove([...items], from, to));
  };
  return (
    <DndContext
      accessibility={accessibility}
      sensors={sensors}
      collisionDetection={closestCenter}
      modifiers={KEPT_INSIDE}
      onDragStart={({active}) => {
        const item = items[placeOf(active.id)];
        if (item) onGrabbed?.(item);
      }}
      onDragCancel={onReleased}
      onDragEnd={end}
    >
      <SortableContext items={items.map(({id}) => id)} strategy={strategy}>
        {children}
      </SortableContext>
    </DndContext>
  );
}
