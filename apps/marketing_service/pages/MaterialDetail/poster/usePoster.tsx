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

  const poster = useMemo(() => {
    const telling = (fallback: string) => (error: unknown) => {
      if (isInFront()) tellFailure(error, fallback);
      throw new ToldFailure(fallback, {cause: error});
    };
    const isMiniCodePageShare = getShareMode(materialDetail) === SHARE_MODE.miniApp;
    // A poster without the token can't tell whose customer has seen it: it isn't kept, and the next call makes a new
    // one.
    let g = '';
    const isKept = () => g !== '';
    const code = once(
      async () => {
        g = await shareToken();
        const shared = {materialId, materialDetail, employeeId, g, customerId};
        return isMiniCodePageShare
          ? fetchMiniCode(shared).catch(telling('获取小程序码异常'))
          : fetchWebAddress(shared);
      },
      {isKept},
    );
    const files: string[] = [];
    const make = once(
      async () => {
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
        files.push(file);
        return file;
      },
      {isKept},
    );
    /** Deletes the poster's files, once the last one is made. */
    const release = async () => {
      await make.known().catch(() => {});
      await Promise.all(files.map(file => ViewShot.releaseCapture(file)));
    };
    return {make, release};
  }, [materialId, materialDetail, employeeId, customerId, shareToken, inputs, take, isInFront]);

  useEffect(() => {
    // `makePoster` tries again and tells.
    void poster.make().catch(() => {});
    return () => void poster.release();
  }, [poster]);
  return {stage, cover: inputs.cover, makePoster: poster.make};
}
