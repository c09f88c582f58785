import {useOneAtATime} from '@library/shared/data';
import {surely, tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {projectApi} from '../../../projects/api';
import {projectDetailEvents} from '../../../projects/events';
import type {ProjectRecord} from '../../../projects/record';

const following = (projectId: number) =>
  surely(
    (markFlag: boolean) => projectApi.likeProject({projectId, markFlag}),
    async markFlag => {
      const {data} = await projectApi.getProjectDetail({projectId});
      return !!data && !!data.markFlag === markFlag;
    },
  );

/** Lets the user follow a project, and stop it. */
export function useProjectLike({id, markFlag = false}: Pick<ProjectRecord, 'id' | 'markFlag'>) {
  const [isLike, setLike] = useState(markFlag);
  const [follow] = useState(() => following(id));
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
