import {
  closestCenter,
  DndContext,
  type DndContextProps,
  type DragEndEvent,
  type Modifier,
  MouseSensor,
  type PointerActivationConstraint,
  TouchSensor,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import {arrayMove, SortableContext, type SortingStrategy} from '@dnd-kit/sortable';
import type {ReactNode} from 'react';

export type Id = string | number;

export type SortableAreaProps<Item extends {id: Id}> = {
  items: readonly Item[];
  strategy: SortingStrategy;
  /** What a finger or a mouse does before an item comes along; without it, it comes at once. */
  touch?: PointerActivationConstraint;
  mouse?: PointerActivationConstraint;
  /** Nothing takes the place of a fixed item. */
  isFixed?: (item: Item) => boolean;
  onGrabbed?: (item: Item) => void;
  onReleased?: () => void;
  onSorted: (items: readonly Item[]) => void;
  children: ReactNode;
};

const nothing = () => undefined;

/** Dragging takes a finger or a mouse: the library's English words for screen readers would help nobody. */
const silence: DndContextProps['accessibility'] = {
  announcements: {onDragStart: nothing, onDragOver: nothing, onDragEnd: nothing, onDragCancel: nothing},
  screenReaderInstructions: {draggable: ''},
};

/** How far something may be moved that ends at both sides of its area. */
const within = (by: number, start: number, size: number, from: number, length: number) =>
  Math.max(from - start, Math.min(by, from + length - start - size));

/** A page would grow, and scroll on for ever, below an item that leaves it. */
const stayInArea: Modifier = ({transform, draggingNodeRect: item, containerNodeRect: area}) =>
  item && area
    ? {
        ...transform,
        x: within(transform.x, item.left, item.width, area.left, area.width),
        y: within(transform.y, item.top, item.height, area.top, area.height),
      }
    : transform;

const KEPT_INSIDE = [stayInArea];

/** Where items are dragged into another order. */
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
    useSensor(TouchSensor, {activationConstraint: touch}),
    useSensor(MouseSensor, {activationConstraint: mouse}),
  );
  const placeOf = (id: Id | undefined) => items.findIndex(item => item.id === id);
  const end = ({active, over}: DragEndEvent) => {
    onReleased?.();
    const [from, to] = [placeOf(active.id), placeOf(over?.id)];
    const target = items[to];
    if (from >= 0 && from !== to && target && !isFixed?.(target)) onSorted(arrayMove([...items], from, to));
  };
  return (
    <DndContext
      accessibility={silence}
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
