import {makeFullPath} from '../config/companyPaths';
import hosts from '../config/hosts';
import {fetchCaller} from '../http';
import {getQueryString, withQuery} from '../http/query';

const PARSE = makeFullPath('/cms_bff/basic/brellow_cloud/parseShortLink', hosts.host);

/** Gives the back end's data about a short link. Nothing uses it yet. */
export const parseShortLink = (shortLink: string): Promise<unknown> =>
  fetchCaller.get(withQuery(PARSE, getQueryString({shortLink})));
