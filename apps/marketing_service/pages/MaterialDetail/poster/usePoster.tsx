import {ViewShot} from '@library/common/nativeServices';
import type {Id} from '@library/core/id';
import {usePageInFront} from '@library/core/navigation';
import {once} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useCapture} from '@library/shared/share';
import {useEffect, useMemo} from 'react';
import type {LearningMaterial} from '../../../api';
import {SHARE_MODE} from '../../../content/codes';
import {getFooterImageParams, getShareMode} from '../../../share/materialShareUtils';
import {MaterialPosterView, POSTER_STYLE} from './MaterialPosterView';
import {fetchCover, fetchMiniCode, fetchPosterUser, fetchWebAddress} from './posterInputs';

/** A failure that the user has already been told of. */
export class ToldFailure extends Error {}

export type PosterOptions = {
  materialId: Id;
  materialDetail: LearningMaterial;
  employeeId: Id | undefined;
  shareToken: () => Promise<string>;
  /** Each customer gets a poster with a code of his own. */
  customerId: Id | undefined;
};

/**
 * Makes the material's poster ahead of time, and a new one for another customer. `makePoster` waits for it, and tries
 * again after a failure.
 */
export function usePoster({materialId, materialDetail, employeeId, shareToken, customerId}: PosterOptions) {
  const {take, stage} = useCapture();
  const {check: isInFront} = usePageInFront();

  const inputs = useMemo(
    () => ({
      cover: once(() => fetchCover(materialDetail)),
      userInfo: once(() => fetchPosterUser(employeeId)),
    }),
    [materialDetail, employeeId],
  );

  const makePoster = useMemo(() => {
    const telling = (fallback: string) => (error: unknown) => {
      if (isInFront()) tellFailure(error, fallback);
      throw new ToldFailure(fallback, {cause: error});
    };
    const isMiniCodePageShare = getShareMode(materialDetail) === SHARE_MODE.miniApp;
    async function fetchCode() {
      const shared = {materialId, materialDetail, employeeId, g: await shareToken(), customerId};
      return isMiniCodePageShare
        ? fetchMiniCode(shared).catch(telling('获取小程序码异常'))
        : fetchWebAddress(shared);
    }
    return once(async () => {
      const [coverImage, qrCodeUrl, userInfo] = await Promise.all([
        inputs.cover().catch(telling('生成封面异常')),
        fetchCode(),
        inputs.userInfo(),
      ]);
      const {title = '', contextType} = materialDetail;
      const posterFooterInfo = getFooterImageParams({userInfo, qrCodeUrl, isMiniCodePageShare});
      const content = <MaterialPosterView {...{title, contextType, coverImage, posterFooterInfo}} />;
      const file = await take(content, {width: POSTER_STYLE.width});
      if (!file) throw new Error('The page has gone');
      return file;
    });
  }, [materialId, materialDetail, employeeId, customerId, shareToken, inputs, take, isInFront]);

  useEffect(() => {
    // The press on 生成海报 tries again and tells.
    void makePoster().catch(() => {});
    return () =>
      void makePoster.known().then(
        file => void (file && ViewShot.releaseCapture(file)),
        () => {},
      );
  }, [makePoster]);
  return {stage, cover: inputs.cover, makePoster};
}
