import type {ObrelAsset} from '@library/common/services/resourcePositions';
import {
  getPreObrelDialogShowInfo,
  OBREL_SPLASH_SHOW_INFO_STORAGE_KEY,
  type SplashShow,
  storedList,
} from './showRecord';

export const EObrelDialogShowType = {always: 1, once_per_day: 2} as const;
/** The greatest number of seconds for which a splash is shown. */
export const DEFAULT_KEEP_TIME = 5;

const HOUR = 3600;

const isToday = (time: number) => new Date(time).toDateString() === new Date().toDateString();

type Candidate = {item: ObrelAsset; record?: SplashShow};

/** An asset with its record of today, if it may be shown now. */
function candidateOf(item: ObrelAsset, known: SplashShow | undefined): Candidate | undefined {
  const {show_time: most} = item;
  if (typeof most !== 'number' || !known) return {item, record: known};
  const gap = Math.trunc((Date.now() - known.showTime) / 1000);
  if (gap <= HOUR) return undefined;
  if (!isToday(known.showTime)) return {item, record: {...known, todayCount: 0}};
  return known.todayCount < most ? {item, record: known} : undefined;
}

/**
 * Chooses the splash to show now, and gives the records to store when it was shown. Each has a number of times a day,
 * with at least an hour between two. New ones come first, then the one that was shown longest ago.
 */
export async function getCurrentSplash(
  assets: readonly ObrelAsset[],
): Promise<{item: ObrelAsset; cache: readonly SplashShow[]} | null> {
  const records = await storedList<SplashShow>(OBREL_SPLASH_SHOW_INFO_STORAGE_KEY);
  const offered = assets.filter(asset => asset && asset.show_time !== 0);
  const recordOf = ({id}: ObrelAsset) => records.find(record => record.id === id);
  const candidates = offered.flatMap(item => candidateOf(item, recordOf(item)) ?? []);
  const [chosen] = candidates.toSorted(
    (one, other) => (one.record?.showTime ?? 0) - (other.record?.showTime ?? 0),
  );
  if (!chosen) return null;

  const {item, record} = chosen;
  const shown = {id: item.id, todayCount: (record?.todayCount ?? 0) + 1, showTime: Date.now()};
  const kept = offered.flatMap(asset => {
    const known = candidates.find(one => one.item === asset)?.record ?? recordOf(asset);
    return known ? [asset === item ? shown : known] : [];
  });
  return {item, cache: record ? kept : [...kept, shown]};
}

/** Leaves out the assets that are shown once a day and were shown today. */
export async function filterAssetsByShowType(positionId: string, assets: readonly ObrelAsset[]) {
  const records = await getPreObrelDialogShowInfo(positionId);
  const wasToday = ({id}: ObrelAsset) =>
    records.some(record => record.id === id && !!record.showTime && isToday(record.showTime));
  return assets.filter(asset => asset.show_type !== EObrelDialogShowType.once_per_day || !wasToday(asset));
}
