import {appSettings} from '@library/common/config';

export const settings = appSettings({
  /** The public site for looking up companies and having their data corrected. */
  companyInformationSite: 'https://companies.example',
  /** The page for requesting more registrations for one mobile number. */
  registrationApproval: 'https://companies.example/approval',
});
