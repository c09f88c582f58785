import {useOneAtATime} from '@library/shared/data';
import {failureText} from '@library/shared/http';
import {useState} from 'react';
import {Toast} from 'vantel';
import {projectApi} from '../../../projects/api';
import {projectDetailEvents} from '../../../projects/events';
import type {ProjectRecord} from '../../../projects/record';

/** Lets the user follow a project, and stop it. */
export function useProjectLike({id, markFlag = false}: Pick<ProjectRecord, 'id' | 'markFlag'>) {
  const [isLike, setLike] = useState(markFlag);
  const [onLike] = useOneAtATime(async () => {
    try {
      await projectApi.likeProject({projectId: id, markFlag: !isLike});
      setLike(!isLike);
      projectDetailEvents.collectFocusCk(!isLike);
    } catch (error) {
      Toast.error(failureText(error));
    }
  });
  return {isLike, onLike};
}
