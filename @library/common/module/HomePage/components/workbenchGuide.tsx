import {appStorage} from '@library/common/session';
import {usePageInFront} from '@library/core/navigation';
import {takeTurn} from '@library/core/turns';
import {type RefObject, useCallback, useEffect, useRef} from 'react';
import {type LayoutChangeEvent, Pressable, StyleSheet} from 'react-native';
import {colors, Icon, Portal, Text, View} from 'vantel';
import {dialogBox, useCover} from 'vantel/inner';
import {STORAGE_NAME_SPACE, WORK_NAME} from './toolRows';

const AFTER_LAYOUT = 500;

type Place = {x: number; y: number};

function Guide({at, onRead}: {at: Place; onRead: () => void}) {
  const layer = useRef<View>(null);
  const message = `【${WORK_NAME}】迁移到这里啦！`;
  // The back key waits for the answer.
  useCover(true, layer);
  return (
    <View ref={layer} {...dialogBox({label: message})} style={styles.layer}>
      <View style={[styles.pointer, {left: at.x, top: at.y}]}>
        <Icon name="up-arrow" size={48} color={colors.white} />
      </View>
      <View style={[styles.message, {top: at.y + 80}]}>
        <Text style={styles.text}>{message}</Text>
        <Pressable accessibilityRole="button" style={styles.button} onPress={onRead}>
          <Text style={styles.text}>我知道了</Text>
        </Pressable>
      </View>
    </View>
  );
}

/** Points at the workbench among the tools, until the user says that he has seen it. */
export function useWorkbenchGuide(card: RefObject<View | null>, isDue: () => Promise<boolean>) {
  const tile = useRef<View | null>(null);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const shown = useRef<{key: number; portalName: string}>(undefined);
  const endTurn = useRef<() => void>(undefined);
  const asked = useRef(0);
  const {isInFront, check: isSeen} = usePageInFront();

  const remove = useCallback(() => {
    if (shown.current) Portal.remove(shown.current.key, shown.current.portalName);
    shown.current = undefined;
    endTurn.current?.();
    endTurn.current = undefined;
  }, []);

  const point = useCallback(() => {
    clearTimeout(timer.current);
    timer.current = setTimeout(async () => {
      if (!tile.current || !isSeen() || !(await isDue().catch(() => false))) return;
      remove();
      const own = ++asked.current;
      const end = await takeTurn();
      // The page may have gone meanwhile, or lie below another, or the tile have been asked for again.
      if (!tile.current || !isSeen() || own !== asked.current) return end();
      endTurn.current = end;
      tile.current.measureInWindow((x, y, width, height) => {
        // Whoever has asked again while it was measured shows the guide: nobody could take away a second one.
        if (!tile.current || !endTurn.current || own !== asked.current) return;
        const read = () => {
          remove();
          appStorage.setItem(STORAGE_NAME_SPACE, 'true').catch(() => {});
        };
        shown.current = Portal.add(<Guide at={{x: x + width / 2 - 24, y: y + height}} onRead={read} />);
      });
    }, AFTER_LAYOUT);
  }, [isDue, isSeen, remove]);

  // Other pages aren't covered: a link or a message may open one at any time.
  useEffect(() => (isInFront ? point() : remove()), [isInFront, point, remove]);
  useEffect(
    () => () => {
      clearTimeout(timer.current);
      tile.current = null;
      remove();
    },
    [remove],
  );

  const watchTile = useCallback(
    (event: LayoutChangeEvent) => {
      tile.current = (event.nativeEvent as unknown as {target: View}).target;
      point();
    },
    [point],
  );
  const watchCard = useCallback(() => void (card.current && point()), [card, point]);
  return {watchTile, watchCard};
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFillObject, backgroundColor: 'rgba(0, 0, 0, 0.6)'},
  pointer: {position: 'absolute'},
  message: {position: 'absolute', left: 0, right: 0, alignItems: 'center', gap: 16},
  text: {color: colors.white, fontSize: 16},
  button: {
    paddingHorizontal: 20,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: colors.white,
    borderRadius: 18,
  },
});
