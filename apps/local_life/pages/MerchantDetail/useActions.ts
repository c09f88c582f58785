import appEventBus from '@library/core/eventBus';
import type {Id} from '@library/core/id';
import {usePageInFront, usePageNavigation} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {callForBody, tellFailure, withoutAbsent} from '@library/shared/http';
import {merchantChanged} from '@library/shared/localLife';
import {colors, Dialog, type IconProps} from 'vantel';
import {collect, sellerOf} from '../../events';
import {changeMerchant} from '../../merchants/changeMerchant';
import {MERCHANT, merchantApi, type MerchantHeader} from '../../merchants/detail';
import type {SignVisit} from '../../merchants/useSignActivity';
import {type Side, views} from '../../merchants/views';
import {knownSalesperson, type Rights, type Salesperson} from '../../salesperson';
import type {FooterButton} from './Footer';

export type ActionsOptions = {
  id: Id;
  side: Side;
  /** The name in the page's title. */
  name: string | undefined;
  header: MerchantHeader;
  rights: Rights;
  visit: SignVisit;
  user: Salesperson;
};

type MenuEntry = {text: string; icon: IconProps; run: () => void};

/** The value of `expand_type` for merchants that the outside staff have found themselves. */
const EXPANSION = 2;

/** The actions on a merchant for which the user has the right. */
export function useActions({id, side, name, header, rights, visit, user}: ActionsOptions) {
  const {activity, isSignedIn} = visit;
  const {page, pool} = views[side];
  const {navigateNext} = usePageNavigation<'local_life'>();
  const may = (code: keyof Rights) => rights[code]?.visible === true;
  const operated = (what: Readonly<Record<string, string>>) =>
    collect('operation_button', {from_page: pool, ...sellerOf(user), ...what});

  const {check: isStillInFront} = usePageInFront();
  const isDelayed = may('cancel_protection');
  const [changeProtection, isChanging] = useOneAtATime(async (cancels: boolean) => {
    // The protection has changed since the question was shown, so the action would do the opposite of what the user has
    // read.
    if (cancels !== isDelayed) return;
    if (!isDelayed) operated({delay_protection: '延期保护'});
    const operation = isDelayed ? merchantApi.cancelDelay : merchantApi.delay;
    await changeMerchant(callForBody(operation, {opportunity_id: id, sale_type: side}));
  });
  const [askProtection] = useOneAtATime(async () => {
    if (isChanging) return undefined;
    let content = '是否取消延保';
    if (!isDelayed) {
      try {
        const {protection_days: days} = await knownSalesperson();
        content = `您将为此客户信息延保${days ? `${days}天` : ''}`;
      } catch (failure) {
        return tellFailure(failure);
      }
    }
    if (!isStillInFront()) return undefined;
    return Dialog.confirm({title: '', okText: '确认', content, onOk: () => void changeProtection(isDelayed)});
  });
  const protect: FooterButton = {
    text: isDelayed ? '取消延保' : '延保',
    icon: 'delay',
    onPress: () => void askProtection(),
  };

  const leave = (type: 'RELEASE' | 'REJECT') =>
    navigateNext({routeName: 'Reject', params: {id, name, type, side, isUnderApproval: !!header.approval}});
  const release: FooterButton = {
    text: '释放',
    icon: 'giveBack',
    onPress() {
      operated({release_opportunity: '释放商机'});
      leave('RELEASE');
    },
  };
  const reject: FooterButton = {
    text: header.approval ? '驳回中' : '驳回',
    icon: 'giveBack',
    onPress: () => leave('REJECT'),
  };

  const plan: MenuEntry = {
    text: '新建拜访',
    icon: {name: 'plan'},
    run() {
      operated({create_visit_plan: '创建拜访计划'});
      navigateNext({routeName: 'TaskCreate', params: {id, name}});
    },
  };
  const handOver: MenuEntry = {
    text: '交接单',
    icon: {name: 'document'},
    run: () => navigateNext({routeName: 'IOZPage', params: {opportunityId: id}}),
  };
  const sign: MenuEntry = {
    text: isSignedIn ? '签退' : '签到',
    icon: {name: 'location-filled', color: colors.info_6},
    run() {
      if (!isSignedIn) operated({check_in_and_clock_out: '签到打卡'});
      const ids = isSignedIn ? {} : {activityId: null, activityProgressId: null};
      appEventBus.appNavigate({
        appKey: 'signin',
        routeName: isSignedIn ? 'SignOut' : 'SignIn',
        params: {
          businessType: 'SMB',
          mode: 'street',
          // The visit may lack the data of its merchant, which signing out needs.
          data: {
            entityId: id,
            entityIdStr: String(id),
            entityType: MERCHANT,
            entityName: name,
            entityAddress: header.address,
            ...withoutAbsent(activity ?? {}),
            ...ids,
          },
          confirm: merchantChanged,
        },
      });
    },
  };

  const openAccount = {
    text: '去开户',
    run() {
      operated({open_account: '去开户'});
      navigateNext({routeName: 'OpenAccount', params: {id, saleType: side, from: page}});
    },
  };
  return {
    /** The actions in the menu "create". */
    creations: [
      may('visit') && plan,
      side === 'OS' && header.expand_type === EXPANSION && handOver,
      side === 'IS' && may('check_in') && !!activity?.activityProgressStatus && sign,
    ].filter(entry => !!entry),
    openAccount: may('create_customer') && openAccount,
    /** The address at which merchants register themselves. */
    registerUrl: may('create_ad_url') && header.register_urls?.ad,
    giveBack: may('release') ? release : may('reject_assignment') && reject,
    protect: (isDelayed || may('delay_protection')) && protect,
  };
}
