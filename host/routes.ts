import {CommonRoute} from '@library/common/module/Common';
import {CustomerPageRoute} from '@library/common/module/CustomerPage';
import {HomePageRoute} from '@library/common/module/HomePage';
import {LoginRoute} from '@library/common/module/Login';
import {MessageRoute} from '@library/common/module/Message';
import {UserHomeRoute} from '@library/common/module/MyPage';
import {SearchRoute} from '@library/common/module/Scan';
import type {RouteTable} from '@library/core/navigation';

/** Every page of the host, from the families that own them. */
export const ostrelRoutes: RouteTable<'ostrel_app'> = {
  ...LoginRoute,
  ...UserHomeRoute,
  ...CommonRoute,
  ...SearchRoute,
  ...HomePageRoute,
  ...CustomerPageRoute,
  ...MessageRoute,
};
