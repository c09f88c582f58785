/*
 * Loads the banners of one resource position, keeps those meant for the user's roles, gives each a
 * colour and hands them to OstrelCarousel. The last list of each position stays in a module-level
 * map, so a new mount starts from it while a fresh request runs. Colours go out over the app event
 * bus, first for banner 0 when the list changes, then for each page that begins to come. A press
 * is reported, and then opens the banner's link.
 */
import {API_HOST_PROD_SWITCH} from '@library/common/config';
import {isOwnLink, type LinkRule, openLink} from '@library/common/links/openLink';
import {errorReport} from '@library/common/monitoring';
import {noAssetAnswer, type ObrelAsset, ObrelAssetClient} from '@library/common/services/resourcePositions';
import {userInstance} from '@library/common/session';
import appEventBus from '@library/core/eventBus';
import {usePageInFront} from '@library/core/navigation';
import {onUserReset} from '@library/core/userReset';
import {useEffect, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import {seenBy} from '../audience';
import {getImageAvghue, readHsb, type Rgb} from '../colour';
import {collectBannerItemPress, collectBannerItemShow} from '../tracking';
import {UPDATE_CAROUSEL_BG_COLOR} from './GradientBg';
import {OstrelCarousel} from './OstrelCarousel';

type Banner = ObrelAsset & {rgb?: Rgb};

export type ObrelCarouselProps = {
  assetId?: string;
  style?: StyleProp<ViewStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  itemStyle?: StyleProp<ViewStyle>;
  onItemPress?: (banner: Banner, at: number) => void;
  onBeforeSnapToItem?: (at: number) => void;
  onSnapToItem?: (at: number) => void;
};

const DEFAULT_POSITION = API_HOST_PROD_SWITCH ? '99' : '5';

/** Adds the source to links to the app's own pages. */
const withSource: LinkRule = link =>
  isOwnLink(link) ? `${link}${link.includes('?') ? '&' : '?'}from=carousel` : undefined;

/** Opens a banner's link. */
export async function navigateSchema(link: string | undefined) {
  if (!link) return;
  try {
    await openLink(link, [withSource]);
  } catch (error) {
    console.log('轮播点击跳转失败', link);
    errorReport(error, {position: 'Carousel', schema: link});
  }
}

const announceColor = (rgb: Rgb | undefined) => appEventBus.emit(UPDATE_CAROUSEL_BG_COLOR, {rgb});

/**
 * A colour named in the data wins, and only a banner without one asks for its picture's average.
 * An hsb text that can't be read leaves rgb undefined, without a request for the picture.
 */
async function withColor(banner: ObrelAsset): Promise<Banner> {
  const rgb = banner.hsb ? readHsb(banner.hsb) : await getImageAvghue(banner.image ?? '');
  return {...banner, rgb};
}

/** The last banners of each position. A tab that is opened again begins with them, so that nothing moves under the finger. */
const lastShown = new Map<string, readonly Banner[]>();
// The lists were filtered by one user's roles, so they must not outlive that user.
onUserReset(() => lastShown.clear());

function useBanners(positionId: string): readonly Banner[] {
  const [banners, setBanners] = useState(() => lastShown.get(positionId) ?? []);
  useEffect(() => {
    let isHere = true;
    const load = async () => {
      const answer = await ObrelAssetClient.fetchAsset(positionId);
      if (answer === noAssetAnswer) return;
      const seen = seenBy(answer[positionId], {roles: userInstance.getAllRoles()}, 'appKey');
      // Promise.all keeps the order of the banners. A failed colour request ends in a default
      // colour, so it doesn't cost the whole list.
      const all = await Promise.all(seen.map(withColor));
      // An answer that comes after an unmount or a change of position is dropped, for the map as
      // well as for the state.
      if (!isHere) return;
      lastShown.set(positionId, all);
      // The same banners aren't counted as shown once more.
      setBanners(old => (JSON.stringify(old) === JSON.stringify(all) ? old : all));
    };
    load().catch(error => console.log('请求资源位失败', error));
    return () => {
      isHere = false;
    };
  }, [positionId]);
  useEffect(() => {
    if (banners[0]) announceColor(banners[0].rgb);
  }, [banners]);
  return banners;
}

/** Shows the banners of a resource position. */
export function ObrelCarousel({
  assetId = DEFAULT_POSITION,
  style,
  containerStyle,
  onItemPress,
  onBeforeSnapToItem,
  ...carousel
}: ObrelCarouselProps) {
  const banners = useBanners(assetId);
  const {isInFront} = usePageInFront();

  useEffect(() => {
    // Runs again when the page returns to the front, so the first banner is then reported once
    // more.
    if (isInFront && banners[0]) collectBannerItemShow(banners[0]);
  }, [banners, isInFront]);

  // The key joins ids and pictures, so a different set of banners mounts a new carousel at page 0,
  // while a change of colour alone keeps the mounted one.
  return (
    <OstrelCarousel
      {...carousel}
      key={banners.map(({id, image}) => `${id} ${image}`).join()}
      data={banners}
      containerStyle={[style, containerStyle]}
      onItemPress={(banner, at) => {
        collectBannerItemPress(banner);
        // An empty schema also falls through to url, because || skips empty strings.
        void navigateSchema(banner.schema || banner.url);
        onItemPress?.(banner, at);
      }}
      onBeforeSnapToItem={at => {
        announceColor(banners[at]?.rgb);
        onBeforeSnapToItem?.(at);
      }}
    />
  );
}
