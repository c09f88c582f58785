import {settings} from '@library/common/config';

const page = (name: string) => `${settings.documentsHost}/zorn_static_page/${name}.html`;

// No page opens the documents of the enterprise edition yet.
export const SimplePrivacyURL = page('pellumo_app_simple_user_privacy_policy');
export const PrivacyURL = page('pellumo_app_user_privacy_policy');
export const ProfileURL = page('pellumo_app_user_agreement');
export const PermissionListURL = page('pellumo_permission_and_usage_description');
export const enterPrisePermissionListURL = page('enterprise__pellumo_permission_usage_description');
export const OutSideSDKListURL = page('pellumo_app_outside_sdk_list');
export const enterPriseOutSideSDKListURL = page('enterprise_pellumo_app_outside_sdk_list');
export const userInfoCollectListURL = page('pellumo_app_information_collection_list');
export const enterPriseUserInfoCollectListURL = page('enterprise_pellumo_app_information_collection_list');

/** The government's register of apps, and the app's number in that register. */
export const BeiAnURL = settings.filingUrl;
export const BeiAnID = settings.filingNumber;
