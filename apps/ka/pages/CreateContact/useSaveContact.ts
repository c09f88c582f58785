import type {Id} from '@library/core/id';
import {useAppPages, usePageInFront, usePageNavigation, useOnceInFront} from '@library/core/navigation';
import {useOneAtATime} from '@library/shared/data';
import {BackendFailure, call, isCancelled, listOf, useSurely} from '@library/shared/http';
import {useWorkToast} from '@library/shared/ui';
import {Dialog, Toast} from 'vantel';
import {accountApi, type Contact, PRE_CHECK_STATUS} from '../CreateFollowRecord/api';
import {collectCreateContact} from '../CreateFollowRecord/events';

export type ContactFields = {name: string; phone: string; [more: string]: unknown};

const isWanted = () =>
  new Promise<boolean>(answer => {
    Dialog.confirm({
      content: '该手机号已存在，是否继续？',
      onOk: () => answer(true),
      onDisappear: () => answer(false),
    });
  });

/** Leads on to the form for follow-up records with the new contact. A form that led here keeps all that is in it. */
function useWayOn(params: KaRoutes['CreateContact']) {
  const {navigatePrev, navigateReplace} = usePageNavigation<'ka'>();
  const cameFromForm = useAppPages().some(({routeName}) => routeName === 'CreateFollowRecord');
  return (contactInfo: Contact) => {
    const form = {routeName: 'CreateFollowRecord', params: {...params, contactInfo}} as const;
    if (cameFromForm) navigatePrev(form);
    else navigateReplace({...form, key: 'CreateFollowRecord'});
  };
}

type Sent = {companyId: Id; name: string; phone: string};

const storedOf = async ({companyId, name, phone}: Sent) =>
  listOf<Contact>(await call(accountApi.getContactList, {companyId})).find(
    one => one.name?.trim() === name.trim() && one.phone === phone,
  );

export function useSaveContact(params: KaRoutes['CreateContact']) {
  const companyId: Id = params.company_id ?? '';
  const goOn = useWayOn(params);
  const onceInFront = useOnceInFront();
  const {check: isInFront} = usePageInFront();
  const during = useWorkToast();

  const save = useSurely(
    // The number of a contact that was stored without an answer is taken, so it is checked only here.
    async (contact: Sent) => {
      if (!(await mayBeSaved(contact.phone))) throw new BackendFailure('cancelled', '');
      return during('保存中', call(accountApi.saveContact, contact));
    },
    async contact => (await storedOf(contact)) ?? false,
  );

  async function mayBeSaved(phone: string) {
    const status = await during('保存中', call(accountApi.preCheckPhone, {companyId, phone}));
    if (Number(status) === PRE_CHECK_STATUS.REJECTED) {
      Toast.error('该手机号不可用');
      return false;
    }
    if (Number(status) !== PRE_CHECK_STATUS.WARNING) return true;
    // The question would stand over another page.
    if (isInFront()) return isWanted();
    Toast.show('该手机号已存在，联系人尚未保存');
    return false;
  }

  return useOneAtATime(
    async (fields: ContactFields) => {
      const filled = Object.fromEntries(Object.entries(fields).filter(([, value]) => value !== ''));
      try {
        const contact = await save({...filled, name: fields.name, phone: fields.phone, companyId});
        Toast.success('新建成功');
        if (!contact?.contactId) return;
        collectCreateContact(contact.contactId);
        onceInFront(() => goOn(contact));
      } catch (error) {
        console.log('CreateContact', error);
        if (!isCancelled(error)) Toast.error('新建失败，请重试');
      }
    },
    {sendsPage: true},
  );
}
