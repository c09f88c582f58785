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

/** The user has read the reason. */
export class ToldFailure extends Error {}

const release = async (file: string | undefined) => {
  if (file) await ViewShot.releaseCapture(file);
};

export type PosterOptions = {
  materialId: Id;
  materialDetail: LearningMaterial;
  employeeId: Id | undefined;
  shareToken: () => Promise<string>;
  /** Each customer gets a code of his own. */
  customerId: Id | undefined;
};

/**
 * Makes the material's poster before anybody asks for it, and anew for another customer. Whoever needs it earlier
 * waits for it with `makePoster`, which asks again for all that has failed.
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

  const poster = useMemo(() => {
    const telling = (fallback: string) => (error: unknown) => {
      if (isInFront()) tellFailure(error, fallback);
      throw new ToldFailure(fallback, {cause: error});
    };
    const isMiniCodePageShare = getShareMode(materialDetail) === SHARE_MODE.miniApp;
    const code = once(async () => {
      const shared = {materialId, materialDetail, employeeId, g: await shareToken(), customerId};
      return isMiniCodePageShare
        ? fetchMiniCode(shared).catch(telling('获取小程序码异常'))
        : fetchWebAddress(shared);
    });
    return once(async () => {
      const [cover, qrCodeUrl, userInfo] = await Promise.all([
        inputs.cover().catch(telling('生成封面异常')),
        code(),
        inputs.userInfo(),
      ]);
      const {title = '', contextType} = materialDetail;
      const posterFooterInfo = getFooterImageParams({userInfo, qrCodeUrl, isMiniCodePageShare});
      const content = (
        <MaterialPosterView
          title={title}
          contextType={contextType}
          coverImage={cover}
          posterFooterInfo={posterFooterInfo}
        />
      );
      const file = await take(content, {width: POSTER_STYLE.width});
      if (!file) throw new Error('The page has gone');
      return file;
    });
  }, [materialId, materialDetail, employeeId, customerId, shareToken, inputs, take, isInFront]);

  useEffect(() => {
    // Whoever has told of a failure has done so; who asks for the poster hears of it again.
    void poster().catch(() => {});
    return () => void poster.known().then(release, () => {});
  }, [poster]);
  return {stage, cover: inputs.cover, makePoster: poster};
}
