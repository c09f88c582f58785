import {useOneAtATime} from '@library/shared/data';
import {call, surely, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {projectApi} from '../../../projects/api';
import {projectDetailEvents} from '../../../projects/events';
import type {ProjectRecord} from '../../../projects/record';

/** Lets the user follow a project, and stop it. */
export function useProjectLike({id, markFlag = false}: Pick<ProjectRecord, 'id' | 'markFlag'>) {
  const [isLike, setLike] = useState(markFlag);
  const follow = surely(
    (isWished: boolean) => call(projectApi.likeProject, {projectId: id, markFlag: isWished}),
    async isWished => {
      const data = await call(projectApi.getProjectDetail, {projectId: id});
      return !!data && !!data.markFlag === isWished;
    },
  );
  const [onLike] = useOneAtATime(async () => {
    try {
      await follow(!isLike);
      setLike(!isLike);
      projectDetailEvents.collectFocusCk(!isLike);
    } catch (error) {
      tellFailure(error);
    }
  });
  return {isLike, onLike};
}
