import hosts from '../config/hosts';
import {fetchCaller} from '../http';
import {getQueryString} from '../http/query';

/** Stands ready: what the back end knows of a short link. */
export const parseShortLink = (shortLink: string): Promise<unknown> =>
  fetchCaller.get(`${hosts.host}/cms_bff/basic/brellow_cloud/parseShortLink?${getQueryString({shortLink})}`);
