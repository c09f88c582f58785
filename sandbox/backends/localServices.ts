import {type Backend, portalEnvelope, Refusal} from '../backend';

const keepFile: Backend['routes'][string] = ({body}) => {
  if (!(body?.file instanceof File)) throw new Refusal(400, '缺少文件');
  return {url: `https://life.pellumo.example/files/${encodeURIComponent(body.file.name)}`};
};

/** Takes the pictures and videos of the local-services staff's web pages. */
export const localServices: Backend = {
  name: 'localServices',
  roots: ['/prod/life', '/test/life'],
  settings: {localServicesHost: '/prod/life', localServicesTestHost: '/test/life'},
  needs: 'nothing',
  ...portalEnvelope,
  routes: {
    'POST /life_feedback/api/common/upload/file': keepFile,
    'POST /life_feedback/api/common/upload/video': keepFile,
  },
};
