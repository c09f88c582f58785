/*
 * Lays a picture over the app at its start and closes it after a countdown. The body picks a
 * splash and renders it invisibly; the loading of its picture then reveals it, starts the
 * countdown and hides the phone's own splash. If the phone's splash goes first, the overlay closes
 * unseen. A pressed link goes up to ObrelSplash, whose state outlives the overlay, so it can hold
 * the link through a sign-in.
 */
import {openInApp} from '@library/common/links/openInApp';
import {APP_LINK_SCHEMES} from '@library/common/constants/identity';
import {isHttpResource} from '@library/common/platformUtils';
import {type ObrelAsset, ObrelAssetClient} from '@library/common/services/resourcePositions';
import {setObjectItem} from '@library/common/session';
import {useNav} from '@library/core/navigation';
import {safeBottom} from '@platform/screen/safeArea';
import {SplashScreen, SplashScreenEvents} from '@library/common/nativeServices/splash';
import {SplashScreen as phoneSplash} from '@platform/screen/splash';
import {useEffect, useEffectEvent, useRef, useState} from 'react';
import {DeviceEventEmitter, Image, Pressable, StyleSheet} from 'react-native';
import {colors, Text, View} from 'vantel';
import {filterAssets} from '../audience';
import {OBREL_SPLASH_SHOW_INFO_STORAGE_KEY} from '../showRecord';
import {DEFAULT_KEEP_TIME, getCurrentSplash} from '../showRules';
import {
  collectObrelSplashClickSchema,
  collectObrelSplashClickSkip,
  collectObrelSplashShow,
} from '../tracking';

/**
 * Milliseconds between the choice and the loading of the other pictures, so that the chosen one is
 * requested first.
 */
const OTHERS_LATER = 5000;

type Splash = NonNullable<Awaited<ReturnType<typeof getCurrentSplash>>>;

const preload = (assets: readonly ObrelAsset[]) => {
  // A failed prefetch is ignored, because it only warms the cache.
  for (const {image} of assets) if (isHttpResource(image)) Image.prefetch(image).catch(() => {});
};

const isOwnPage = (link: string): boolean =>
  [...APP_LINK_SCHEMES, 'http://', 'https://'].some(scheme => link.startsWith(scheme));

/** A picture over the app at its start. It is only shown if it has loaded before the phone's own splash disappears. */
export function ObrelSplash({assetId}: {assetId: string}) {
  const [isOpen, setOpen] = useState(true);
  /** A link to one of the app's pages, kept until the first page is there. */
  const held = useRef<string>(undefined);
  const {currentName} = useNav();
  const isSignedOut = currentName === 'LoginHome';

  useEffect(() => {
    // Does nothing on the first run, when no link is held yet. It acts when the route leaves
    // LoginHome, and clearing the link afterwards keeps a later sign-in from opening it again.
    if (!held.current || isSignedOut) return;
    void openInApp(held.current).catch(() => {});
    held.current = undefined;
  }, [isSignedOut]);

  const follow = (link: string) => {
    // Only links to pages wait for the sign-in; other schemes open at once, even on LoginHome.
    if (isSignedOut && isOwnPage(link)) held.current = link;
    else void openInApp(link).catch(() => {});
  };
  return isOpen && <SplashBody assetId={assetId} onClose={() => setOpen(false)} onLink={follow} />;
}

function useSplash(positionId: string) {
  const [splash, setSplash] = useState<Splash | null>(null);
  useEffect(() => {
    let isHere = true;
    const choose = async (delivered?: readonly ObrelAsset[]) => {
      const assets = await filterAssets(delivered);
      const chosen = await getCurrentSplash(assets);
      if (!isHere) return;
      if (chosen) preload([chosen.item]);
      setSplash(chosen);
      // When nothing was chosen, the filter keeps all assets and they are loaded too. The timer
      // isn't stopped by an unmount, but it sets no state.
      setTimeout(() => preload(assets.filter(asset => asset !== chosen?.item)), OTHERS_LATER);
    };
    const tryToChoose = (delivered?: readonly ObrelAsset[]) => void choose(delivered).catch(() => {});
    const held = ObrelAssetClient.getAsset(positionId);
    // Unlike in the dialog, an empty held list counts as an answer here, and no subscription is
    // made.
    const update = held ? undefined : ObrelAssetClient.subscribe(positionId, tryToChoose, true);
    if (held) tryToChoose(held);
    return () => {
      isHere = false;
      update?.remove();
    };
  }, [positionId]);
  return splash;
}

type BodyProps = {assetId: string; onClose: () => void; onLink: (link: string) => void};

function SplashBody({assetId, onClose, onLink}: BodyProps) {
  const splash = useSplash(assetId);
  const [secondsLeft, setSecondsLeft] = useState<number>();
  // secondsLeft stays undefined until the picture has loaded, so it also tells whether the overlay
  // is visible.
  const isShown = secondsLeft !== undefined;
  // onClose is a new function at each render of the parent. The effect event lets the effects
  // below call the latest one without starting anew.
  const close = useEffectEvent(onClose);
  const wasSeen = useRef(false);

  useEffect(() => {
    // The listener is registered once, so it needs a ref to see the current value. show sets it
    // before hiding the phone's splash, so an onHide event that follows doesn't close the overlay.
    const missed = () => void (wasSeen.current || close());
    // Without a session the phone's splash may have disappeared already.
    if (!phoneSplash.isShown()) return missed();
    const hidden = DeviceEventEmitter.addListener(SplashScreenEvents.onHide, missed);
    return () => hidden.remove();
  }, []);

  useEffect(() => {
    if (!isShown) return;
    // Depends on isShown and not on the seconds, so a single interval runs for the whole
    // countdown.
    const timer = setInterval(() => setSecondsLeft((left = 0) => left - 1), 1000);
    return () => clearInterval(timer);
  }, [isShown]);
  useEffect(() => {
    // From 3 the seconds go 2, 1, 0, and at 0 the overlay closes.
    if (isShown && secondsLeft <= 0) close();
  }, [isShown, secondsLeft]);

  if (!splash) return null;
  const {item, cache} = splash;
  const show = () => {
    // A picture that reports its loading again must not restart the countdown or be counted twice.
    if (wasSeen.current) return;
    wasSeen.current = true;
    // keep_time can shorten the default but not lengthen it, and 0 or a missing value means the
    // default. If the default were 5, then 3 would give 3, and both 8 and 0 would give 5.
    setSecondsLeft(Math.min(item.keep_time || DEFAULT_KEEP_TIME, DEFAULT_KEEP_TIME));
    collectObrelSplashShow(item);
    // Stored only now, so a splash that missed its moment doesn't count as shown.
    setObjectItem(OBREL_SPLASH_SHOW_INFO_STORAGE_KEY, cache).catch(() => {});
    SplashScreen.hide();
  };
  const press = () => {
    if (item.url) {
      collectObrelSplashClickSchema(item);
      onLink(item.url);
    }
    // A press closes the overlay even if the picture has no link.
    onClose();
  };
  // The picture has to be mounted to load, so until then the layer is transparent and lets touches
  // through instead of being left out.
  return (
    <View style={[styles.layer, !isShown && styles.waiting]}>
      <Pressable accessibilityRole="button" style={styles.picture} onPress={press}>
        <Image
          accessibilityLabel={item.name}
          source={{uri: item.image}}
          resizeMode="cover"
          style={styles.picture}
          onLoad={show}
        />
      </Pressable>
      <View style={styles.bar}>
        <Image source={{uri: '/icon.svg'}} style={styles.logo} />
        {isShown && secondsLeft > 0 && (
          <Pressable
            accessibilityRole="button"
            hitSlop={12}
            style={styles.skip}
            onPress={() => {
              onClose();
              collectObrelSplashClickSkip(item);
            }}
          >
            <Text style={styles.skipText}>{`跳过${secondsLeft}s`}</Text>
          </Pressable>
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {...StyleSheet.absoluteFillObject, zIndex: 100_000, backgroundColor: colors.white},
  waiting: {opacity: 0, pointerEvents: 'none'},
  picture: {flex: 1, width: '100%'},
  bar: {
    height: safeBottom(96),
    paddingBottom: safeBottom(),
    alignItems: 'center',
    justifyContent: 'center',
  },
  logo: {width: 44, height: 44},
  skip: {
    position: 'absolute',
    right: 16,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: 0.5,
    borderColor: colors.grey_9,
    borderRadius: 14,
  },
  skipText: {color: colors.grey_10, fontSize: 13},
});
