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
  // While the guide is open, the back key does nothing.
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

type Page = {
  isSeen: () => boolean;
  isDue: () => Promise<boolean>;
};

/** Shows the guide to the workbench as soon as nothing else lies over the page. The result cancels or removes it. */
function pointAt(tile: View, {isSeen, isDue}: Page): () => void {
  let isWanted = true;
  let takeAway = () => {};
  const callOff = () => {
    isWanted = false;
    takeAway();
  };
  const canShow = () => isWanted && isSeen();

  async function show() {
    if (!canShow() || !(await isDue().catch(() => false))) return;
    const endTurn = await takeTurn();
    takeAway = endTurn;
    if (!canShow()) return endTurn();
    tile.measureInWindow((x, y, width, height) => {
      if (!isWanted) return;
      const read = () => {
        callOff();
        appStorage.setItem(STORAGE_NAME_SPACE, 'true').catch(() => {});
      };
      const {key, portalName} = Portal.add(
        <Guide at={{x: x + width / 2 - 24, y: y + height}} onRead={read} />,
      );
      takeAway = () => {
        Portal.remove(key, portalName);
        endTurn();
      };
    });
  }
  setTimeout(show, AFTER_LAYOUT);
  return callOff;
}

/** Shows a guide to the workbench among the tools until the user has confirmed it. */
export function useWorkbenchGuide(card: RefObject<View | null>, isDue: () => Promise<boolean>) {
  const tile = useRef<View>(null);
  const callOff = useRef(() => {});
  const {isInFront, check: isSeen} = usePageInFront();
  const point = useCallback(() => {
    callOff.current();
    if (tile.current) callOff.current = pointAt(tile.current, {isSeen, isDue});
  }, [isDue, isSeen]);

  // The guide is removed when another page opens, which a link or a message can do at any time.
  useEffect(() => {
    if (!isInFront) return;
    point();
    return () => callOff.current();
  }, [isInFront, point]);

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
