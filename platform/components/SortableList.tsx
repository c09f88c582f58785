import {useSortable, verticalListSortingStrategy} from '@dnd-kit/sortable';
import {createContext, type ReactNode, useContext} from 'react';
import {type Id, SortableArea} from './SortableArea';

export type SortableListProps<Item extends {id: Id; name: string}> = {
  items: readonly Item[];
  renderItem: (item: Item, at: number) => ReactNode;
  /**
   * Lies at the end of each row; a touch on it picks the row up. Without it the rows have to contain a
   * `SortableHandle`.
   */
  handle?: ReactNode;
  /** A long press anywhere on a row picks it up. */
  longPress?: boolean;
  onGrabbed?: (item: Item) => void;
  onSorted: (items: readonly Item[]) => void;
};

type Grip = Pick<ReturnType<typeof useSortable>, 'setActivatorNodeRef' | 'listeners'> & {
  name: string;
  longPress: boolean;
};
const RowGrip = createContext<Grip | undefined>(undefined);

/** A touch on it takes up the row that it stands in. */
export function SortableHandle({children}: {children: ReactNode}) {
  const {setActivatorNodeRef, listeners, name, longPress} = useContext(RowGrip) ?? {};
  return (
    <div
      ref={setActivatorNodeRef}
      {...(!longPress && listeners)}
      role="button"
      tabIndex={0}
      aria-label={`拖动${name}`}
      // `touchAction` keeps the page from scrolling while the finger drags the row.
      style={{
        display: 'flex',
        alignItems: 'center',
        height: '100%',
        touchAction: longPress ? 'manipulation' : 'none',
        cursor: 'grab',
      }}
    >
      {children}
    </div>
  );
}

type RowProps = {id: Id; name: string; handle?: ReactNode; longPress: boolean; children: ReactNode};

const LONG_PRESS = {delay: 300, tolerance: 8};

function Row({id, name, handle, longPress, children}: RowProps) {
  const {setNodeRef, setActivatorNodeRef, listeners, transform, transition, isDragging} = useSortable({id});
  return (
    <div
      ref={setNodeRef}
      {...(longPress && listeners)}
      style={{
        position: 'relative',
        backgroundColor: '#FFFFFF',
        transform: transform ? `translate3d(0, ${transform.y}px, 0)` : undefined,
        transition,
        zIndex: isDragging ? 1 : 0,
        boxShadow: isDragging ? '0 0 8px rgba(0, 0, 0, 0.5)' : undefined,
      }}
    >
      <RowGrip value={{setActivatorNodeRef, listeners, name, longPress}}>
        {children}
        {!!handle && (
          <div style={{position: 'absolute', top: 0, bottom: 0, right: 0}}>
            <SortableHandle>{handle}</SortableHandle>
          </div>
        )}
      </RowGrip>
    </div>
  );
}

/** Rows that can be dragged into another order. */
export function SortableList<Item extends {id: Id; name: string}>({
  items,
  renderItem,
  handle,
  longPress = false,
  onGrabbed,
  onSorted,
}: SortableListProps<Item>) {
  return (
    <SortableArea
      items={items}
      strategy={verticalListSortingStrategy}
      touch={longPress ? LONG_PRESS : undefined}
      mouse={longPress ? LONG_PRESS : undefined}
      onGrabbed={onGrabbed}
      onSorted={onSorted}
    >
      {/* An element of their own, which a dragged row doesn't leave. */}
      <div>
        {items.map((item, at) => (
          <Row key={item.id} id={item.id} name={item.name} handle={handle} longPress={longPress}>
            {renderItem(item, at)}
          </Row>
        ))}
      </div>
    </SortableArea>
  );
}
