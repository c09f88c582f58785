import {useOneAtATime} from '@library/shared/data';
import {tellFailure} from '@library/shared/http';
import {useState} from 'react';
import {projectApi} from '../../../projects/api';
import {followChanged} from '../../../projects/changes';
import {projectDetailEvents} from '../../../projects/events';
import type {ProjectRecord} from '../../../projects/record';

async function follow(projectId: number, markFlag: boolean) {
  try {
    await projectApi.likeProject({projectId, markFlag});
  } catch (error) {
    // Only the answer may have been lost.
    const {data} = (await projectApi.getProjectDetail({projectId}).catch(() => undefined)) ?? {};
    if (!data || !!data.markFlag !== markFlag) throw error;
  }
}

/** Lets the user follow a project, and stop it. */
export function useProjectLike({id, markFlag = false}: Pick<ProjectRecord, 'id' | 'markFlag'>) {
  const [isLike, setLike] = useState(markFlag);
  const [onLike] = useOneAtATime(async () => {
    try {
      await follow(id, !isLike);
      followChanged();
      setLike(!isLike);
      projectDetailEvents.collectFocusCk(!isLike);
    } catch (error) {
      tellFailure(error);
    }
  });
  return {isLike, onLike};
}
