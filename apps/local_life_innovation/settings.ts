import {appSettings} from '@library/common/config';

/** For local services. */
export const settings = appSettings({
  /** The public site for looking up companies and having their data corrected. */
  companyInformationSite: 'https://companies.example',
  /** The page for requesting more registrations for one mobile number. */
  registrationApproval: 'https://companies.example/approval',
  /** The fields by which the lists of leads are searched: for any of the names, for a store, a brand or a business district. */
  leadSearchFields: {
    keyword: 'keyword',
    poiName: 'poiName',
    brandName: 'brandName',
    businessDistrictName: 'businessDistrictName',
  },
  /** The fields of a request for suggestions: the typed text, and for brands the sea (1 or 2). */
  leadSuggestionFields: {keyword: 'keyword', sea: 'type'},
  /** The types under which the back end lists the leads' 标签 and 状态. */
  leadEnums: {source: 'lead_source', status: 'lead_status'},
  /** The fields of the tags by which leads are filtered. */
  leadTagFields: {id: 'tagId', name: 'tagName'},
  /** The fields for 客户类型 and 经营状态 in a request for 客户私海. */
  privateSeaFields: {type: 'companyType', tags: 'customerTagCodes'},
});
