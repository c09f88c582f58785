import {sharedWork} from '@library/core/sharedWork';
import {byItself} from '@library/core/byItself';
import {onNetworkBack} from '@platform/network';
import {useSyncExternalStore} from 'react';
import {AppState, DeviceEventEmitter} from 'react-native';
import {retryFailedLoads} from 'vantel';
import {makeFullPath} from '../config/companyPaths';
import hosts from '../config/hosts';
import {settings} from '../config/settings';
import {fetchCaller} from '../http';
import {openLink} from '../links/openLink';

export const INNER_NET_CHECK_TIMEOUT = 2000;
export const INNER_NET_STATE_CHANGE_EVENT = 'INNER_NET_STATE_CHANGE_EVENT';
export const VPN_NODE_CHANGE_EVENT = 'VPN_NODE_CHANGE_EVENT';
const REACHED_EVENT = 'INNER_NET_REACHED_EVENT';

const IS_INTRANET = makeFullPath('/app_bff/api/external/baseService/isIntranet', hosts.host);

/** Milliseconds after which a request is given up. Callers wait less, but a later answer still counts. */
const LONGEST_ANSWER = 10_000;
const SOON = 1000;
const LONGEST_PAUSE = 30_000;

type NetState = {readonly isInnerNet: boolean; readonly isChinaNode: boolean};

// Until the first answer the app assumes that it is in the company's network.
let state: NetState = {isInnerNet: true, isChinaNode: true};
let asked: Promise<boolean> | undefined;
/** The numbers of the latest request, and of the latest one with an answer. */
let [lastAsked, lastAnswered] = [0, 0];
let nextLook: ReturnType<typeof setTimeout> | undefined;
let pause = SOON;
let isWatched = false;
/** Whether the network was gone or a request has failed since the last answer. */
let wasCutOff = false;

export const isInnerNet = () => state.isInnerNet;
export const isChinaNode = () => state.isChinaNode;

export const addInnerNetStateChangeListener = (listener: (isInnerNet: boolean) => void) =>
  DeviceEventEmitter.addListener(INNER_NET_STATE_CHANGE_EVENT, listener);
export const addVpnNodeChangeListener = (listener: (isChinaNode: boolean) => void) =>
  DeviceEventEmitter.addListener(VPN_NODE_CHANGE_EVENT, listener);
/** Calls the listener when the back ends can be reached again, so that failed requests can be repeated. */
export const addReachedListener = (listener: () => void) =>
  DeviceEventEmitter.addListener(REACHED_EVENT, listener);

function update(next: NetState) {
  const old = state;
  state = next;
  if (old.isInnerNet !== next.isInnerNet) {
    DeviceEventEmitter.emit(INNER_NET_STATE_CHANGE_EVENT, next.isInnerNet);
  }
  if (old.isChinaNode !== next.isChinaNode) DeviceEventEmitter.emit(VPN_NODE_CHANGE_EVENT, next.isChinaNode);
  const hasCome = (next.isInnerNet && !old.isInnerNet) || (next.isChinaNode && !old.isChinaNode);
  if (!hasCome && !wasCutOff) return;
  wasCutOff = false;
  byItself(() => {
    retryFailedLoads();
    DeviceEventEmitter.emit(REACHED_EVENT);
  });
}

/** `node` is "overseas" in the company's network abroad. */
export type NetworkAnswer = {innerNet?: boolean; node?: string; data?: unknown};

/** Asks the back end whether the phone is in the company's network. A failed request changes nothing. */
async function ask(): Promise<boolean> {
  lastAsked += 1;
  const mine = lastAsked;
  const answer = await fetchCaller
    .get<NetworkAnswer>(IS_INTRANET, {timeout: LONGEST_ANSWER, isQuiet: true})
    .catch(() => null);
  // A plain "true" comes as it is, a plain "false" with the whole body.
  const innerNet = [answer, answer?.data, answer?.innerNet].find(one => typeof one === 'boolean');
  if (innerNet === undefined) {
    wasCutOff = true;
    return false;
  }
  if (mine > lastAnswered) {
    lastAnswered = mine;
    update({isInnerNet: innerNet, isChinaNode: innerNet && answer?.node !== 'overseas'});
  }
  return innerNet;
}

const wait = (time: number) =>
  new Promise<false>(resolve => {
    setTimeout(() => resolve(false), time);
  });

/** Plans the next request: after a failure soon and then less often; every second while `watchInnerNet` is used. */
function planNextLook(isAnswered: boolean) {
  clearTimeout(nextLook);
  if (isAnswered || isWatched) pause = SOON;
  if (isAnswered && !isWatched) return;
  nextLook = setTimeout(() => void (AppState.currentState === 'active' && checkInnerNetState()), pause);
  pause = Math.min(pause * 2, LONGEST_PAUSE);
}

/**
 * Whether the phone is in the company's network; false if there is no answer in time. Without `force`, a running
 * request is used.
 */
export function checkInnerNetState(force = false, timeout = INNER_NET_CHECK_TIMEOUT): Promise<boolean> {
  if (asked && !force) return asked;
  const before = lastAnswered;
  const question = Promise.race([ask(), wait(timeout)]).finally(() => {
    if (asked !== question) return;
    asked = undefined;
    planNextLook(lastAnswered > before);
  });
  asked = question;
  return question;
}

/**
 * Checks the network now, each time that the user comes back to the app (maybe from the VPN client), and after each
 * change of the network.
 */
export function initInnerNetHelper() {
  void checkInnerNetState();
  onNetworkBack(() => {
    wasCutOff = true;
    void checkInnerNetState(true);
  });
  AppState.addEventListener('change', next => void (next === 'active' && checkInnerNetState()));
}

/** Checks the network again and again while a page asks the user to connect, so that it can go on by itself. */
export const watchInnerNet = sharedWork(() => {
  isWatched = true;
  void checkInnerNetState();
  return () => {
    isWatched = false;
  };
});

/** Opens the VPN client. Fails with a text for the user. */
export async function openMarlo() {
  const isOpen = settings.vpnClient !== '' && (await openLink(settings.vpnClient).catch(() => false));
  if (!isOpen) throw new Error('请先安装Marlo客户端');
}

function subscribe(changed: () => void) {
  const subscriptions = [addInnerNetStateChangeListener(changed), addVpnNodeChangeListener(changed)];
  return () => subscriptions.forEach(subscription => subscription.remove());
}

export const useInnerNet = (): NetState => useSyncExternalStore(subscribe, () => state);
