import {DeviceEventEmitter} from 'react-native';
import {AppState} from 'react-native';
import {useSyncExternalStore} from 'react';
import {settings} from '../config/settings';
import hosts from '../config/hosts';
import {fetchCaller} from '../http';
import {openLink} from '../links/openLink';

export const INNER_NET_CHECK_TIMEOUT = 2000;
export const INNER_NET_STATE_CHANGE_EVENT = 'INNER_NET_STATE_CHANGE_EVENT';
export const VPN_NODE_CHANGE_EVENT = 'VPN_NODE_CHANGE_EVENT';

type NetState = {readonly isInnerNet: boolean; readonly isChinaNode: boolean};

// Until the first answer the app trusts that it is where it is used.
let state: NetState = {isInnerNet: true, isChinaNode: true};
let asked: Promise<boolean> | undefined;

export const isInnerNet = () => state.isInnerNet;
export const isChinaNode = () => state.isChinaNode;

export const addInnerNetStateChangeListener = (listener: (isInnerNet: boolean) => void) =>
  DeviceEventEmitter.addListener(INNER_NET_STATE_CHANGE_EVENT, listener);
export const addVpnNodeChangeListener = (listener: (isChinaNode: boolean) => void) =>
  DeviceEventEmitter.addListener(VPN_NODE_CHANGE_EVENT, listener);

function update(next: NetState) {
  const old = state;
  state = next;
  if (old.isInnerNet !== next.isInnerNet) {
    DeviceEventEmitter.emit(INNER_NET_STATE_CHANGE_EVENT, next.isInnerNet);
  }
  if (old.isChinaNode !== next.isChinaNode) DeviceEventEmitter.emit(VPN_NODE_CHANGE_EVENT, next.isChinaNode);
}

async function ask(timeout: number): Promise<boolean> {
  const url = `${hosts.host}/app_bff/api/external/baseService/isIntranet`;
  const answer = await fetchCaller.get(url, {timeout}).catch(() => null);
  const isInside = answer?.innerNet === true;
  update({isInnerNet: isInside, isChinaNode: isInside && answer?.node !== 'overseas'});
  return isInside;
}

/** Whether the phone reaches the company's own network. Unless forced, a question that is on its way is joined. */
export function checkInnerNetState(force = false, timeout = INNER_NET_CHECK_TIMEOUT): Promise<boolean> {
  if (asked && !force) return asked;
  const question = ask(timeout).finally(() => {
    if (asked === question) asked = undefined;
  });
  asked = question;
  return question;
}

/** Looks now, and whenever the user comes back to the app: he may have been at the VPN client. */
export function initInnerNetHelper() {
  void checkInnerNetState();
  AppState.addEventListener('change', next => void (next === 'active' && checkInnerNetState()));
}

/** Opens the VPN client. Fails with a text for the user. */
export async function openMarlo() {
  const isOpen =
    settings.vpnClient !== '' &&
    (await openLink(settings.vpnClient).then(
      () => true,
      () => false,
    ));
  if (!isOpen) throw new Error('请先安装Marlo客户端');
}

function subscribe(changed: () => void) {
  const subscriptions = [addInnerNetStateChangeListener(changed), addVpnNodeChangeListener(changed)];
  return () => subscriptions.forEach(subscription => subscription.remove());
}

export const useInnerNet = (): NetState => useSyncExternalStore(subscribe, () => state);
