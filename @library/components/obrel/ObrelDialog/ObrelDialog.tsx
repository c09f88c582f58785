/*
 * Shows a dialog with pictures after a sign-in, once the assets of a position have passed the
 * filters. The module variable greeting carries the state across mounts: a sign-in makes it "due",
 * the choice replaces that with a list, and closing clears it. ObrelDialog decides whether the
 * body is mounted. The body then waits for assets, for its page to be in front and for its turn
 * before it draws anything.
 */
import {openInApp} from '@library/common/links/openInApp';
import {type ObrelAsset, ObrelAssetClient} from '@library/common/services/resourcePositions';
import appEventBus, {LOGIN_END_EVENT} from '@library/core/eventBus';
import {usePageInFront} from '@library/core/navigation';
import {useTurn} from '@library/core/turns';
import {onUserReset} from '@library/core/userReset';
import {useEffect, useRef, useState} from 'react';
import {Image, Pressable, StyleSheet, useWindowDimensions} from 'react-native';
import {colors, Icon, Text, View} from 'vantel';
import {dialogBox, useCover} from 'vantel/inner';
import {footerMask} from '../../FooterBar/mask';
import {filterAssets} from '../audience';
import {Dots, Pager} from '../Pager';
import {setObrelDialogShowInfo} from '../showRecord';
import {filterAssetsByShowType} from '../showRules';
import {
  collectObrelDialogClickClose,
  collectObrelDialogClickSchema,
  collectObrelDialogClickSwitch,
  collectObrelDialogShow,
} from '../tracking';
import {withPictures} from '../withPictures';

const WIDTH = 300;
/**
 * Stands in for a picture's height until its natural size is known, and for the box until the
 * first picture is measured.
 */
const HEIGHT_UNTIL_SEEN = 350;
const MAX_HEIGHT = 420;
const DIM = 'rgba(52, 51, 59, 0.4)';

/**
 * "due" after a sign-in, then the pictures of the dialog until it is closed. Kept outside the home page, which may be
 * loaded after the sign-in, and is built anew each time that its tab is opened.
 */
let greeting: 'due' | readonly ObrelAsset[] | undefined;
appEventBus.addEventListener(LOGIN_END_EVENT, () => {
  // With ??= a second sign-in event leaves an already chosen list as it is.
  greeting ??= 'due';
});
// The list was chosen for one user, so the reset drops it.
onUserReset(() => {
  greeting = undefined;
});

type DialogProps = {assetId: string};

/** A dialog with pictures after each sign-in. */
export function ObrelDialog({assetId}: DialogProps) {
  const [isOpen, setOpen] = useState(false);
  useEffect(() => {
    const greet = () => {
      if (greeting) setOpen(true);
    };
    // Catches a sign-in that ended before this mount; the listener below catches later ones. It
    // reads greeting, so it relies on the module's listener, registered earlier, having set it.
    greet();
    const signedIn = appEventBus.addEventListener(LOGIN_END_EVENT, greet);
    return () => signedIn.remove();
  }, []);
  const close = () => {
    greeting = undefined;
    setOpen(false);
  };
  return isOpen && <DialogBody assetId={assetId} onClose={close} />;
}

/** The assets of a position, as soon as they are there. */
function useAssetsToShow(positionId: string) {
  const [assets, setAssets] = useState<readonly ObrelAsset[]>(() =>
    greeting && greeting !== 'due' ? greeting : [],
  );
  useEffect(() => {
    // The list of an earlier mount is already in the state, so it is neither chosen, reported nor
    // recorded a second time.
    if (Array.isArray(greeting)) return;
    let isHere = true;
    const choose = async (delivered?: readonly ObrelAsset[]) => {
      // The audience filter runs first, so the rules on repeated showing see only assets meant for
      // this user.
      const due = await withPictures(await filterAssetsByShowType(positionId, await filterAssets(delivered)));
      // Leaving here keeps greeting at "due", so the next mount chooses again.
      if (!isHere) return;
      // An empty choice clears greeting, so a later mount doesn't try again until the next
      // sign-in.
      greeting = due.length > 0 ? due : undefined;
      if (!greeting) return;
      setAssets(due);
      collectObrelDialogShow(due);
      // Not awaited, since the dialog doesn't depend on the record and setObrelDialogShowInfo
      // catches its own failures.
      void setObrelDialogShowInfo(
        positionId,
        due.map(({id}) => ({id, showTime: Date.now()})),
      );
    };
    const tryToChoose = (delivered?: readonly ObrelAsset[]) => void choose(delivered).catch(() => {});
    const held = ObrelAssetClient.getAsset(positionId);
    // A held list that is empty counts as not there and leads to a subscription; a filled one is
    // used at once.
    const update = held?.length ? undefined : ObrelAssetClient.subscribe(positionId, tryToChoose, true);
    if (!update) tryToChoose(held);
    return () => {
      isHere = false;
      update?.remove();
    };
  }, [positionId]);
  return assets;
}

function DialogBody({assetId, onClose}: DialogProps & {onClose: () => void}) {
  const assets = useAssetsToShow(assetId);
  const {isInFront} = usePageInFront();
  const {width} = useWindowDimensions();
  const [current, setCurrent] = useState(0);
  const [heights, setHeights] = useState<Readonly<Record<string, number>>>({});
  // A turn is asked for only when there is something to draw and the page is in front.
  const isSeen = useTurn(assets.length > 0 && isInFront);
  const layer = useRef<View>(null);
  const close = () => {
    onClose();
    collectObrelDialogClickClose();
  };
  useCover(isSeen, layer, close);

  useEffect(() => {
    if (!isSeen) return;
    // The footer gets the same dim colour as the layer. The cleanup takes it away on closing and
    // also whenever the dialog stops being seen.
    footerMask.show(DIM);
    return footerMask.hide;
  }, [isSeen]);

  if (!isSeen) return null;
  const measured = Object.values(heights);
  const heightOf = ({id}: ObrelAsset) => heights[String(id)] ?? HEIGHT_UNTIL_SEEN;
  const press = (asset: ObrelAsset) => {
    // An asset without an address ignores the press. Following a link doesn't close the dialog.
    if (!asset.url) return;
    collectObrelDialogClickSchema(asset);
    void openInApp(asset.url).catch(() => {});
  };

  const renderPage = (at: number) => {
    const asset = assets[at] as ObrelAsset;
    return (
      <Pressable
        accessibilityRole={asset.url ? 'button' : undefined}
        style={styles.page}
        onPress={() => press(asset)}
      >
        <Image
          accessibilityLabel={asset.name}
          source={{uri: asset.image}}
          resizeMode="contain"
          style={[styles.picture, {height: heightOf(asset)}]}
          onLoad={() =>
            Image.getSize(asset.image ?? '', (natural, high) => {
              // Scales the natural size to WIDTH: 600 by 800 gives 300 * 800 / 600 = 400, while
              // 600 by 1000 would give 500 and is cut to 420.
              const height = Math.min((WIDTH * high) / natural, MAX_HEIGHT);
              // Pictures load in any order, so each adds its own height to the latest record
              // instead of overwriting the others.
              setHeights(old => ({...old, [String(asset.id)]: height}));
            })
          }
        />
      </Pressable>
    );
  };
  // The box is as high as the highest measured picture: heights of 200 and 400 give 400. Pager
  // reads first only when it mounts, so passing current brings back the same page after the dialog
  // was out of sight for a while.
  return (
    <View ref={layer} {...dialogBox({label: '活动'})} style={styles.layer}>
      <View style={[styles.box, {height: measured.length > 0 ? Math.max(...measured) : HEIGHT_UNTIL_SEEN}]}>
        <Pager
          count={assets.length}
          width={width}
          renderPage={renderPage}
          first={current}
          onSettled={at => {
            setCurrent(at);
            collectObrelDialogClickSwitch(assets[at] as ObrelAsset);
          }}
        />
      </View>
      <Text style={styles.note}>提示信息：最终解释权归Pellumo所有</Text>
      <Dots count={assets.length} current={current} idleColor={colors.grey_10} />
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="关闭"
        hitSlop={12}
        style={styles.close}
        onPress={close}
      >
        <Icon name="close" size={24} color={colors.white} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    ...StyleSheet.absoluteFillObject,
    zIndex: 10_000,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: DIM,
  },
  // On a low screen the pictures shrink, so that the button below them stays in reach.
  box: {flexShrink: 1},
  picture: {width: WIDTH, maxHeight: '100%'},
  page: {height: '100%', alignItems: 'center', justifyContent: 'flex-end'},
  note: {
    marginVertical: 12,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 10,
    color: colors.white,
    fontSize: 12,
    backgroundColor: 'rgba(52, 51, 59, 0.7)',
  },
  close: {marginTop: 20},
});
