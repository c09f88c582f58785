import hosts from '../config/hosts';
import {fetchCaller} from '../http';
import {getQueryString} from '../http/query';

/** Gives the back end's data about a short link. Nothing uses it yet. */
export const parseShortLink = (shortLink: string): Promise<unknown> =>
  fetchCaller.get(`${hosts.host}/cms_bff/basic/brellow_cloud/parseShortLink?${getQueryString({shortLink})}`);
