import {appStorage, userInstance} from '@library/common/session';
import {usePageInFront} from '@library/core/navigation';
import {useTurn} from '@library/core/turns';
import {useEffect, useRef, useState} from 'react';
import {Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {colors, Icon, Portal, Text, View} from 'vantel';
import {dialogBox, useCover} from 'vantel/inner';
import {OLD_STORAGE_NAME_SPACE, STORAGE_NAME_SPACE, WORK_NAME} from './toolRows';

const AFTER_LAYOUT = 500;

type Place = {x: number; y: number};

function Guide({at, onRead}: {at: Place; onRead: () => void}) {
  const layer = useRef<View>(null);
  const {height} = useWindowDimensions();
  // The workbench may be scrolled out of sight, but nobody gets on without the button.
  const top = Math.max(0, Math.min(at.y + 80, height - 120));
  const message = `【${WORK_NAME}】迁移到这里啦！`;
  // While the guide is open, the back key does nothing.
  useCover(true, layer);
  return (
    <View ref={layer} {...dialogBox({label: message})} style={styles.layer}>
      <View style={[styles.pointer, {left: at.x, top: at.y}]}>
        <Icon name="up-arrow" size={48} color={colors.white} />
      </View>
      <View style={[styles.message, {top}]}>
        <Text style={styles.text}>{message}</Text>
        <Pressable accessibilityRole="button" style={styles.button} onPress={onRead}>
          <Text style={styles.text}>我知道了</Text>
        </Pressable>
      </View>
    </View>
  );
}

/** Whether the user still has to see the guide to his workbench, which has become one of the tools. */
async function isDue(): Promise<boolean> {
  if ((await appStorage.getItem(OLD_STORAGE_NAME_SPACE)) === 'true') {
    await appStorage.removeItem(OLD_STORAGE_NAME_SPACE);
  }
  return userInstance.isChannelLikeRole() && !(await appStorage.getItem(STORAGE_NAME_SPACE));
}

/** Shows a guide to the workbench among the tools until the user has confirmed it. */
export function WorkbenchGuide({tile}: {tile: View | null}) {
  const [isWanted, setWanted] = useState(false);
  const [at, setAt] = useState<Place>();
  const {isInFront} = usePageInFront();
  const isSeen = useTurn(isWanted && isInFront && tile !== null);
  useEffect(() => void isDue().then(setWanted, () => {}), []);
  useEffect(() => {
    if (!isSeen) return;
    const point = () =>
      tile?.measureInWindow((x, y, width, height) => setAt({x: x + width / 2 - 24, y: y + height}));
    const timer = setTimeout(point, AFTER_LAYOUT);
    return () => clearTimeout(timer);
  }, [isSeen, tile]);

  const read = () => {
    setWanted(false);
    appStorage.setItem(STORAGE_NAME_SPACE, 'true').catch(() => {});
  };
  return (
    isSeen &&
    at && (
      <Portal>
        <Guide at={at} onRead={read} />
      </Portal>
    )
  );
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
